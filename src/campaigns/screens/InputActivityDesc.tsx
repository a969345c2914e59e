/*
 * Edits the description in local state and gives it back by a device event instead of a callback.
 * `CreateYJPDActivity` listens for `DESC_CONTENT_CHANGED` and stores the text; until 保存 is
 * pressed, no other screen learns of the edit.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { FormPage } from '@/components/page/FormPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { createStyle } from '@/components/theme';
import { deviceEvents } from '@/kernel/events';
import type { ScreenProps } from '@/kernel/routes';
import { SubmitBar } from '../components/SubmitBar';
import { DESC_CONTENT_CHANGED } from '../lib/events';
import { useHandOver } from '../lib/useHandOver';

/**
 * Sets both the limit of the field and the counter below it, so a full text reads 200/200.
 */
const MOST_LETTERS = 200;

/** Lets a supplier write the description that buyers read. */
export default function InputActivityDesc({ route }: ScreenProps<'InputActivityDesc'>) {
  const { descContent = '' } = route.params;
  const [text, setText] = useState(descContent);
  // The strings are compared by value, so a text that was changed and then restored counts as
  // unchanged.
  const back = useAskToLeave(text !== descContent);
  const handOver = useHandOver();
  // `handOver` gets the emit as a callback and decides when it runs. The text goes out as it was
  // typed, blanks included.
  const save = () => handOver(() => deviceEvents.emit(DESC_CONTENT_CHANGED, text));
  return (
    <FormPage
      title="活动描述"
      headerLeftIconColor="#333"
      onLeftClick={back}
      footer={<SubmitBar title="保存" onPress={save} />}
    >
      <View style={styles.box}>
        <TextInputField
          multiline
          placeholder="请输入您对活动的描述"
          maxLength={MOST_LETTERS}
          value={text}
          onChange={setText}
          style={styles.field}
        />
        <Text style={styles.count}>{`${text.length}/${MOST_LETTERS}`}</Text>
      </View>
    </FormPage>
  );
}

const styles = createStyle({
  box: { height: 210, padding: 12, backgroundColor: '$white' },
  field: { flex: 1, fontSize: 15, lineHeight: 22, textAlignVertical: 'top', color: '$darkGray' },
  count: { fontSize: 13, lineHeight: 18, textAlign: 'right', color: '$lightGray' },
});
