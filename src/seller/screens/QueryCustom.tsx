/*
 * Fills the shared list preview with the texts and the empty picture of a customer search; no
 * customers are loaded. The icons in the header and the button below the picture's text share one
 * handler, which opens the seller alert.
 */
import { Pressable } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';
import { ListPreview } from '../components/ListPreview';
import { useNotice } from '../lib/useNotice';

export default function QueryCustom() {
  // Both header icons sit in one Pressable, so a single accessibility label has to name both
  // actions.
  const notice = useNotice();
  return (
    <ListPreview
      title="查询客户"
      search="请输入姓名/昵称/手机号搜索"
      picture="store_empty"
      none="暂无客户"
      rightContent={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="筛选和添加客户"
          hitSlop={12}
          onPress={notice}
          style={styles.icons}
        >
          <SvgIcon icon="seller-order-filter" />
          <SvgIcon icon="seller-order-add" />
        </Pressable>
      }
    >
      <ActionButton isHighlight actionText="添加客户" styles={styles.button} onPress={notice} />
    </ListPreview>
  );
}

const styles = createStyle({
  icons: { flexDirection: 'row', alignItems: 'center', gap: 12, marginRight: 5 },
  button: { width: 120, height: 36 },
});
