import type { ReactNode } from 'react';
import { Linking, type TextStyle } from 'react-native';
import { themes } from '@/components/theme';
import { settings } from '@/kernel/settings';
import { KitModal, type KitModalButton } from './KitModal';

type OkOptions = {
  okText?: string;
  /** Fills the button with the theme colour. */
  activeOk?: boolean;
};
type Asking = Parameters<typeof KitModal.alert>[3];
type ConfirmOptions = OkOptions & Asking & { cancelText?: string; onCancel?: () => unknown };
type ErrorOptions = OkOptions & { okTextColor?: string };

function okButton(
  onOk: (() => unknown) | undefined,
  { okText = '确定', activeOk, okTextColor }: ErrorOptions,
): KitModalButton {
  const style: TextStyle = activeOk
    ? { color: '#fff', backgroundColor: themes.$primaryColor }
    : { color: '#333', backgroundColor: 'transparent' };
  if (okTextColor) style.color = okTextColor;
  return { text: okText, onPress: onOk, style };
}

/**
 * Asks a question that can be declined. It belongs to the page in front, or to `page`: code that asks
 * some time after a tap takes the key of its page before.
 */
export function showConfirmDialog(
  title: ReactNode,
  message: ReactNode,
  onOk?: () => unknown,
  { cancelText = '取消', onCancel, page, onGone, ...options }: ConfirmOptions = {},
) {
  const buttons = [{ text: cancelText, onPress: onCancel }, okButton(onOk, options)];
  return KitModal.alert(title, message, buttons, { page, onGone });
}

/** The same for code that waits for the answer: undefined if the page has gone without one. */
export const isConfirmed = (
  title: ReactNode,
  message: ReactNode,
  options?: Omit<ConfirmOptions, 'onCancel' | 'onGone'>,
) =>
  new Promise<boolean | undefined>((answer) =>
    showConfirmDialog(title, message, () => answer(true), {
      ...options,
      onCancel: () => answer(false),
      onGone: () => answer(undefined),
    }),
  );

/** Tells something that has to be acknowledged. */
export function errorModal(
  title: ReactNode,
  message: ReactNode,
  onOk?: () => unknown,
  options: ErrorOptions = {},
) {
  KitModal.alert(title, message, [okButton(onOk, options)]);
}

/** `showConfirmDialog` without a cancel button. */
export const showOkConfirmDialog = errorModal;

const UPLOAD_ERRORS: Record<string, string> = {
  'file type does not match': '上传图片类型错误',
  'file size exceeds limit': '图片应小于1M,请重新上传',
  'upload failed': '上传失败',
};

/** Tells why a picture was not uploaded. A reason that is a text is told as it stands. */
export function onUploadError(error: unknown) {
  const { message, limit = 1 } = (error ?? {}) as { message?: string; limit?: number };
  const text =
    typeof error === 'string' ? error : message && (UPLOAD_ERRORS[message] ?? '读取图片信息失败');
  if (!text) {
    console.log(error);
    return;
  }
  errorModal('提示', text.replace('1M', `${limit}M`), undefined, { activeOk: true });
}

/** Sends people in the browser to the app for what only the app can do. */
export function goDownloadAppDialog() {
  const download = () => Linking.openURL(settings.downloadUrl);
  showConfirmDialog('提示', '请前往小禾集App或小程序进行邀请操作', download, {
    okText: '下载APP',
    cancelText: '暂不使用',
  });
}
