import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { FormPage } from '@/components/page/FormPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { useInFront } from '@/kernel/useInFront';
import { ACTIVITY_EMPTY } from '../pictures';
import { Counted } from './Row';
import { SubmitBar } from './SubmitBar';

type Props = {
  title: string;
  summary: readonly (string | number)[];
  isEmpty: boolean;
  /** The page is read-only. */
  isFixed: boolean;
  /** There are changes that aren't saved yet. */
  isChanged: boolean;
  onAdd: () => void;
  onSave: () => void;
  children: ReactNode;
};

/** The page of the goods or gifts chosen for an activity. Changes count once they are saved. */
export function ChosenPage({
  title,
  summary,
  isEmpty,
  isFixed,
  isChanged,
  onAdd,
  onSave,
  children,
}: Props) {
  const back = useAskToLeave(isChanged);
  const isInFront = useInFront();
  // While a saved page slides away, this button passes under the finger that has tapped "保存".
  const add = () => {
    if (isInFront()) onAdd();
  };
  return (
    <FormPage
      title={title}
      headerLeftIconColor="#333"
      onLeftClick={back}
      footer={
        isFixed ? null : isEmpty ? (
          <SubmitBar title="添加商品" onPress={add} />
        ) : (
          <SubmitBar
            title="保存"
            onPress={onSave}
            other={{ title: '继续添加商品', onPress: add }}
          />
        )
      }
    >
      <View style={styles.summary}>
        <Counted parts={summary} />
      </View>
      {isEmpty ? (
        <View style={styles.empty}>
          <CachedImage source={ACTIVITY_EMPTY} style={styles.picture} />
          {isFixed ? null : <Text style={styles.hint}>您还未添加商品，请点击下方按钮添加</Text>}
        </View>
      ) : (
        children
      )}
    </FormPage>
  );
}

const styles = createStyle({
  summary: { alignItems: 'center', marginBottom: 12 },
  empty: { alignItems: 'center', paddingTop: 60 },
  picture: { width: 180, height: 180 },
  hint: { marginTop: 12, fontSize: 14, lineHeight: 20, color: '$lightGray' },
});
