/*
 * Takes a bar code typed by hand and passes it, trimmed, to getResult. The keyboard's search key
 * and the button both end in submit, which drops quick repeats before it checks the text.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { TextInputField } from '@/components/form/TextInputField';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';

/**
 * The field takes 50 characters, but submit refuses 50 or more after trimming, so 49 is the
 * longest code passed on.
 */
const MAX_LENGTH = 50;
/** The same text again within this time is a double tap. */
const GUARD_MS = 3000;

/** A field to type bar codes that the camera can't read. */
export function BarcodeInputPanel({ getResult }: { getResult: (code: { data: string }) => void }) {
  const [text, setText] = useState('');
  const last = useRef({ text: '', at: Number.NEGATIVE_INFINITY });

  function submit(typed: string) {
    const now = performance.now();
    // The same text at 1000 ms and 2500 ms counts once; at 4200 ms it goes through again, since a
    // dropped tap does not renew the time.
    if (last.current.text === typed && now - last.current.at < GUARD_MS) return;
    last.current = { text: typed, at: now };
    const data = typed.trim();
    if (!data) toast.info('请输入商品条码');
    else if (data.length >= MAX_LENGTH) toast.info('你输入的商品条码不正确');
    else getResult({ data });
  }

  return (
    <View style={styles.panel}>
      <TextInputField
        value={text}
        placeholder="请输入商品条码"
        placeholderTextColor="#999"
        maxLength={MAX_LENGTH}
        keyboardType="number-pad"
        returnKeyType="search"
        clearButtonMode="while-editing"
        focused
        style={styles.input}
        onChange={(typed) => {
          // An edit lifts the guard, so a text that is changed and typed back can be submitted at
          // once.
          last.current.at = Number.NEGATIVE_INFINITY;
          setText(typed);
        }}
        onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
      />
      <KitButton
        type="primary"
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={() => submit(text)}
      >
        查询
      </KitButton>
    </View>
  );
}

const styles = createStyle({
  panel: { paddingTop: 100, paddingHorizontal: 10 },
  input: { height: 40, paddingHorizontal: 12, color: '$lightGray', backgroundColor: '$white' },
  button: { height: 40, marginTop: 50, borderRadius: 8 },
  buttonText: { fontSize: 20 },
});
