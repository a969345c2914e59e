/*
 * Draws a wall of buttons, each of which sets off one toast, alert, dialog or sheet. The actions
 * take three routes: some call imported functions that need nothing from this component, some go
 * through the `modal` object from `useModal`, and the rest set `open`, from which the overlays at
 * the end of the JSX derive whether they are visible. As `open` holds one value, at most one of
 * those can be up at a time. The loading overlay has a flag of its own and clears it by timer.
 */
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { Drawer } from '@/components/overlay/Drawer';
import {
  errorModal,
  onUploadError,
  showConfirmDialog,
  showOkConfirmDialog,
} from '@/components/overlay/dialogs';
import { KitModal } from '@/components/overlay/KitModal';
import { ModalHeader } from '@/components/overlay/ModalHeader';
import { useModal } from '@/components/overlay/ModalProvider';
import { PopupModal } from '@/components/overlay/PopupModal';
import { showStatedModal } from '@/components/overlay/statedModal';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle } from '@/components/theme';
import { showSellerAlert } from '@/seller/lib/sellerAlert';

/**
 * Text long enough to wrap over several lines. Where content has to be taller still, the callers
 * repeat it 10 or 12 times in one paragraph.
 */
const LONG =
  '您的订单中有三件商品来自不同的区域商城，配送时间可能不同。确认后将拆分为三个订单，分别发货、分别收货，运费按各区域商城的规则计算。';

/** Toasts, alerts, dialogs and sheets. */
export function FeedbackSection() {
  const modal = useModal();
  // Names the one overlay that is up, and undefined means none. 'box' and 'long' both open the
  // first KitModal and differ only in the text it shows, while 'page' opens the second one.
  const [open, setOpen] = useState<'box' | 'long' | 'sheet' | 'page' | 'drawer'>();
  const [loading, setLoading] = useState(false);
  // One closer serves every overlay that depends on `open`, since no two of them can be up
  // together.
  const close = () => setOpen(undefined);

  const openPicker = () => {
    // `leave` names `picker` before that constant has a value. This works because the header calls
    // it only on a press, after showStatedModal has returned; a call while the content is still
    // being built would throw.
    const leave = () => picker.hide();
    const picker = showStatedModal({
      popup: true,
      maskClosable: true,
      animationType: 'slide-up',
      style: { height: 320 },
      content: (
        <>
          <ModalHeader title="选择性别" handleCancel={leave} handleOk={leave} />
          <Text style={styles.text}>男</Text>
        </>
      ),
    });
  };
  // Nothing else takes the loading overlay down, so the timer has to: it shows at once and goes
  // after 2000 ms.
  const load = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 2000);
  };
  // Built as an element on each render, so that the showMid action can pass it on as content. Only
  // the right-hand answer gets styles and a handler.
  const question = (
    <ConfirmDialog
      content="确定退出登录?"
      rightWrapper={styles.redAnswer}
      rightTxtStyle={styles.white}
      rightClick={() => toast.success('已退出')}
    />
  );

  // The key of each entry is both the label of its button and its React key, so it has to be
  // unique. Object.entries keeps the written order for such names, which makes this the order on
  // screen. The return type is unknown because the calls give back different things and the
  // buttons use none of them. A new entry here is all that a further button needs.
  const actions: Record<string, () => unknown> = {
    'toast info': () => toast.info('请输入正确的手机号'),
    'toast info, long': () => toast.info(LONG, 3),
    'toast success': () => toast.success('加入购物车成功'),
    'toast fail': () => toast.fail('网络异常，请稍后重试'),
    'toast offline': () => toast.offline('网络已断开'),
    'toast loading': () => toast.loading('正在定位中'),
    showConfirmDialog: () =>
      showConfirmDialog('提示', '确认要删除该地址吗？', () => toast.info('已删除'), {
        activeOk: true,
      }),
    'showConfirmDialog, long': () => showConfirmDialog('拆分订单并分别发货的说明', LONG),
    showOkConfirmDialog: () => showOkConfirmDialog('提示', '您的账号已被锁定'),
    // The third argument is passed as undefined only to reach the options in fourth place.
    errorModal: () => errorModal('', '库存不足', undefined, { okTextColor: '#3173E8' }),
    onUploadError: () => onUploadError(new Error('file size exceeds limit')),
    // `modal.hide` is handed over as a bare function here and in the alerts below, so it has to
    // work without `modal` as its receiver.
    showAlert: () =>
      modal.showAlert({ title: '温馨提示', content: '您还未完成店铺认证' }, modal.hide),
    'showAlert, long': () =>
      modal.showAlert({ content: LONG.repeat(12), right: '去认证' }, modal.hide),
    showOneAlert: () => modal.showOneAlert({ content: '请先登录' }, modal.hide),
    showSellerAlert: () => showSellerAlert(modal),
    showBottom: () => modal.showBottom({ content: <Sheet /> }),
    'showMid, ConfirmDialog': () => modal.showMid({ content: question }),
    'showMid, long': () => modal.showMid({ content: <ConfirmDialog content={LONG.repeat(12)} /> }),
    'three at once': () => {
      // One press makes four requests in a row, a custom toast and then three alerts, without
      // waiting for an answer in between. The provider therefore has the later alerts before the
      // first one can be dismissed.
      modal.showBottomCustomToast({ content: '积分 +5' });
      for (const content of ['活动已开始', '您有一张新优惠券', '您的店铺已通过认证'])
        modal.showOneAlert({ content }, modal.hide);
    },
    showTopModal: () => modal.showTopModal({ content: <Sheet /> }),
    'showToast success': () => modal.showToast({ content: '提交成功', toastType: 'success' }),
    'showToast info': () => modal.showToast({ content: '验证码已发送' }),
    showBottomCustomToast: () =>
      modal.showBottomCustomToast({ content: '已加入采购清单，可以在“我的”里的常购商品中查看' }),
    KitModal: () => setOpen('box'),
    'KitModal, long': () => setOpen('long'),
    PopupModal: () => setOpen('sheet'),
    'KitModal, from above': () => setOpen('page'),
    showStatedModal: openPicker,
    Drawer: () => setOpen('drawer'),
    LoadingOverlay: load,
  };

  // The buttons inside PopupModal raise a toast and a dialog while the sheet stays open, so these
  // have to appear above it. The dialog gets `close` as its callback, which takes away the sheet
  // and not just the dialog. Drawer reports changes through onOpenChange, but `close` ignores the
  // reported value: opening goes through `actions` alone.
  return (
    <View style={styles.section}>
      {Object.entries(actions).map(([name, action]) => (
        <KitButton key={name} size="small" style={styles.button} onPress={action}>
          {name}
        </KitButton>
      ))}
      <KitModal
        visible={open === 'box' || open === 'long'}
        transparent
        closable
        maskClosable
        title="积分说明"
        footer={[{ text: '知道了', onPress: close, style: { color: '#F51E1D' } }]}
        onClose={close}
      >
        <Text style={styles.text}>{open === 'long' ? LONG.repeat(12) : LONG}</Text>
      </KitModal>
      <KitModal
        popup
        visible={open === 'page'}
        animationType="slide-down"
        maskClosable
        onClose={close}
      >
        <Text style={styles.text}>分享 · 客服 · 首页</Text>
      </KitModal>
      <PopupModal
        visible={open === 'sheet'}
        title="请选择促销"
        hasFooter
        footerProps={{ btnText: '完成', onPress: close }}
        onClose={close}
      >
        <TextInput placeholder="备注" accessibilityLabel="备注" style={styles.input} />
        <KitButton onPress={() => toast.info('在弹层之上')}>toast</KitButton>
        <KitButton onPress={() => showConfirmDialog('提示', '放弃修改？', close)}>dialog</KitButton>
        <Text style={styles.text}>{LONG.repeat(10)}</Text>
      </PopupModal>
      <Drawer open={open === 'drawer'} onOpenChange={close}>
        <Text style={styles.text}>筛选</Text>
      </Drawer>
      <LoadingOverlay loading={loading} />
    </View>
  );
}

/**
 * Takes `hide` from the hook and not from a prop, so showBottom and showTopModal can both be given
 * the same plain element.
 */
function Sheet() {
  const { hide } = useModal();
  return (
    <View style={styles.sheet}>
      <Text style={styles.text}>满 300 元减 20 元</Text>
      <KitButton type="primary" onPress={hide}>
        领取
      </KitButton>
    </View>
  );
}

/**
 * `redAnswer` rounds only the bottom right corner because it wraps the right-hand answer of the
 * dialog, which sits in that corner.
 */
const styles = createStyle({
  section: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  button: { height: 32 },
  text: { padding: 16, fontSize: 15, lineHeight: 22, color: '$colorText' },
  sheet: { padding: 16, backgroundColor: '$white' },
  input: { height: 44, fontSize: 16 },
  redAnswer: { backgroundColor: '$primaryColor', borderBottomRightRadius: 8 },
  white: { color: '$white' },
});
