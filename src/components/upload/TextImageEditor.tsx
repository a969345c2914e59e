/*
 * Edits one value made of a text and a list of picture addresses. The text input and the picture
 * field each report their own half, and `change` joins it with the newest other half before the
 * owner hears of it. The owner keeps the value; a ref beside it holds the latest state for changes
 * that come between two renders.
 */
import { useEffect, useRef } from 'react';
import {
  Pressable,
  type StyleProp,
  Text,
  type TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { PictureField } from './PictureField';

export type TextAndImages = { text: string; images: string[] };

export type TextImageEditorProps = {
  value?: TextAndImages;
  onChange?: (value: TextAndImages) => void;
  placeholder?: string;
  /** A pen before the placeholder, which leaves room for it. */
  showEditIcon?: boolean;
  /** Shows how many pictures there are. */
  showImgCount?: boolean;
  /** Most pictures. */
  imageLength?: number;
  /** Megabytes for each picture. */
  limit?: number;
  styles?: { wrap?: StyleProp<ViewStyle> };
};

/**
 * Limits the input and stands in the counter, as in "12/200".
 */
const MOST_LETTERS = 200;
/**
 * One object for all renders without a value. A default written in place would be new each time
 * and set off the effect on `value` again and again.
 */
const NOTHING: TextAndImages = { text: '', images: [] };

/** A text with pictures. The form around it waits until they are uploaded. */
export function TextImageEditor({
  value = NOTHING,
  onChange,
  placeholder = '请输入您的内容',
  showEditIcon = false,
  showImgCount = false,
  imageLength = 6,
  limit = 10,
  styles: custom,
}: TextImageEditorProps) {
  const { text, images } = value;
  const input = useRef<TextInput>(null);
  // An upload may end while somebody types: the text that he has typed by then must stay.
  const newest = useRef(value);
  // Follows the owner's value, so a reset or a correction from outside is the base of the next
  // change.
  useEffect(() => {
    newest.current = value;
  }, [value]);
  // Reads the ref, not `value`, so that even a call from an earlier render builds on the latest
  // state. If an upload starts at the text "很", "很好" is typed and then "/a" arrives, the result
  // holds "很好" and "/a". The ref is written before `onChange`, so two changes before the next
  // render add up, too.
  const change = (part: Partial<TextAndImages>) => {
    newest.current = { ...newest.current, ...part };
    onChange?.(newest.current);
  };

  return (
    <View style={[styles.box, custom?.wrap]}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={styles.area}
        onPress={() => input.current?.focus()}
      >
        {showEditIcon && !text ? (
          <View style={styles.pen}>
            <Icon type="ic-zorva-bianji" size={15} color="#999" />
          </View>
        ) : null}
        <TextInputField
          ref={input}
          value={text}
          onChange={(typed) => change({ text: typed })}
          placeholder={placeholder}
          accessibilityLabel={placeholder.trim()}
          multiline
          maxLength={MOST_LETTERS}
          textAlignVertical="top"
          style={styles.text}
        />
      </Pressable>
      <Text style={styles.count}>{`${text.length}/${MOST_LETTERS}`}</Text>
      <PictureField
        value={images}
        onChange={(uploaded) => change({ images: uploaded })}
        max={imageLength}
        limit={limit}
        quality={1}
      />
      {showImgCount ? <Text style={styles.count}>{`${images.length}/${imageLength}`}</Text> : null}
    </View>
  );
}

/**
 * The pen lies over the input and takes no room of its own, so the placeholder has to leave space
 * for it.
 */
const styles = createStyle({
  box: { rowGap: 8, paddingBottom: 8 },
  area: { minHeight: 90 },
  pen: { position: 'absolute', left: 0, top: 3 },
  text: { minHeight: 90, fontSize: 14, lineHeight: 20, color: '$colorText' },
  count: { fontSize: 12, lineHeight: 16, color: '$lightGray', textAlign: 'right' },
});
