/*
 * Takes a mobile number, prefilled from the stored user, and sends it as a want for `row`. The
 * first value and each later edit pass through `typedMobile`, so confirming only has to check the
 * length. The request is then wrapped by `doOnce` and `reloadIfRefused`, and `onWanted` is called
 * once both have let it through. The form doesn't close itself, so the parent decides what is
 * shown next.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { TextInputField } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import { SheetHead } from '@/components/overlay/SheetHead';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { typedMobile } from '@/domain/session/typedText';
import { reloadIfRefused } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { type BoardRow, baiduOperateLog, createWantGoods } from '../api';
import { findRow } from '../lib/findRow';
import { SafetyNote, sheetStyles } from './sheetParts';

type Props = {
  row: BoardRow;
  onWanted: () => unknown;
  /** Called when the listing was taken down, or the shop has asked for it on another phone. */
  onOutdated: () => unknown;
  onClose: () => unknown;
};

/** Leaves the shop's number with the owner of a listing. */
export function WantForm({ row, onWanted, onOutdated, onClose }: Props) {
  // The initializer runs on the first render only, so a later change of the stored user doesn't
  // overwrite what was typed. Without a stored number the field starts from ''.
  const [mobile, setMobile] = useState(() => typedMobile(store.get('user')?.mobile ?? ''));
  const { isBusy, run } = useBusy();

  const confirm = () => {
    // A number of 10 digits stops here with a message, before `run`, so the button doesn't go busy
    // and nothing is logged or sent.
    if (mobile.length !== 11) return toast.info('请输入正确的手机号');
    return run(async () => {
      const shop = store.get('authUser');
      baiduOperateLog(shop, 'table_detect_goods_want_confirm');
      // The request starts right here, as an argument, before `doOnce` runs. The lookup goes to
      // tab 1, where the shop's wants are listed, and the last argument is the number that the row
      // found there should carry.
      const sent = doOnce(
        createWantGoods(row.id, mobile, shop?.shopId),
        () => findRow(1, { id: row.id }),
        { wantContactWay: mobile },
      );
      // Must be awaited before `onWanted`: a rejection leaves the function here, and the board
      // doesn't mark the row as wanted.
      await reloadIfRefused(sent, onOutdated);
      onWanted();
    });
  };

  return (
    <>
      <SheetHead title="想要商品" onClose={onClose} />
      <View style={sheetStyles.body}>
        <Text numberOfLines={2} style={styles.name}>
          {row.goodsName}
        </Text>
        <Text style={styles.label}>留给对方的手机号</Text>
        <View style={styles.field}>
          <TextInputField
            accessibilityLabel="留给对方的手机号"
            placeholder="请输入您的手机号码"
            keyboardType="number-pad"
            autoComplete="tel"
            value={mobile}
            onChangeText={(text) => setMobile(typedMobile(text))}
            style={styles.input}
          />
          {mobile ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="清空"
              hitSlop={12}
              onPress={() => setMobile('')}
            >
              <Icon type="close" size={14} color={themes.$inkFaint} />
            </Pressable>
          ) : null}
        </View>
        <SafetyNote />
        <KitButton type="primary" loading={isBusy} onPress={confirm} style={sheetStyles.button}>
          确定
        </KitButton>
      </View>
    </>
  );
}

const styles = createStyle({
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  label: { marginTop: 16, marginBottom: 8, fontSize: 14, color: '$inkSoft' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$fill',
  },
  input: { flex: 1, height: 44, fontSize: 16 },
});
