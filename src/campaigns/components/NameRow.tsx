/*
 * A form row in which the name of an activity is typed; the text itself is held by the caller.
 */
import { TextInputField } from '@/components/form/TextInputField';
import { createStyle } from '@/components/theme';
import { Row } from './Row';

/**
 * The placeholder spells out the same 16, so the two must change together.
 */
const MOST_LETTERS = 16;

type Props = { name: string; onChange: (name: string) => void };

export const NameRow = ({ name, onChange }: Props) => (
  <Row label="活动名称">
    <TextInputField
      accessibilityLabel="活动名称"
      placeholder="请输入活动名称（16字以内）"
      maxLength={MOST_LETTERS}
      value={name}
      onChange={onChange}
      style={styles.name}
    />
  </Row>
);

const styles = createStyle({
  name: { flex: 1, height: 32, fontSize: 15, textAlign: 'right', color: '$darkGray' },
});
