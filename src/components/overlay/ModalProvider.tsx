import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { OPEN_SHOP_NEED_URL } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { LayerOutlet, LayerPortal } from './layers';
import { type AlertButton, ModalLayer, type ModalRequest } from './ModalLayer';

export type { AlertButton } from './ModalLayer';

/** Whether the user's shop-opening application exists: "1" when it does. */
export const sellerSettled: { info?: '0' | '1' } = {};

type Callback = (index?: number) => unknown;
type AlertOptions = { title?: string; content?: ReactNode; left?: string; right?: string };
type LayerOptions = { content?: ReactNode; outPressClose?: boolean };

export type ModalOptions = {
  type?: ModalRequest['type'] | null;
  title?: string;
  content?: ReactNode;
  buttons?: AlertButton[];
  outPressClose?: boolean;
  scrollEnable?: boolean;
  toastType?: string;
  /** Seconds. */
  duration?: number;
};

/** A show this soon after the last one is taken for a double tap. */
const GATE_MS = 500;

function createModalHost() {
  // Not the time of day: that may be set back.
  let lastShown = Number.POSITIVE_INFINITY;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let id = 0;
  let changed = (_request: ModalRequest | undefined) => {};

  function set(request: ModalRequest | undefined) {
    clearTimeout(timer);
    changed(request);
  }

  /** Shows a modal in the place of the present one; tells whether it was accepted. */
  function showModal(options: ModalOptions, callback?: Callback): boolean {
    const now = performance.now();
    if (now - lastShown < GATE_MS) return false;
    lastShown = now;
    const { type, title = '', content = '', buttons = [] } = options;
    id += 1;
    if (!type || type === 'alert') set({ id, type: 'alert', title, content, buttons, callback });
    else set({ ...options, id, type, title, content, buttons, callback });
    return true;
  }

  const hide = () => set(undefined);

  /** Only the toast's own end closes it: a modal that came meanwhile stays. */
  function showTimed(options: ModalOptions) {
    if (showModal(options)) timer = setTimeout(hide, (options.duration ?? 2) * 1000);
  }

  const showAlert = (
    { title, content, left = '我再看看', right = '确定' }: AlertOptions,
    callback?: Callback,
  ) => {
    const buttons = [{ title: left }, { title: right, active: true }];
    showModal({ title, content, buttons }, callback);
  };

  return {
    start(listener: typeof changed) {
      changed = listener;
      lastShown = performance.now();
    },
    operations: {
      showModal: (options: ModalOptions, callback?: Callback): void => {
        showModal(options, callback);
      },
      showAlert,
      showOneAlert({ title, content, right = '确定' }: AlertOptions, callback?: Callback) {
        showModal({ title, content, buttons: [{ title: right, active: true }] }, callback);
      },
      showBottom(options: LayerOptions & { scrollEnable?: boolean }, callback?: Callback) {
        showModal({ ...options, type: 'bottom' }, callback);
      },
      showMid(options: LayerOptions, callback?: Callback) {
        showModal({ ...options, type: 'middle' }, callback);
      },
      showTopModal(options: LayerOptions, callback?: Callback) {
        showModal({ ...options, type: 'TopModal' }, callback);
      },
      showToast(options: { content?: ReactNode; toastType?: string; duration?: number }) {
        showTimed({ ...options, type: 'toast' });
      },
      showBottomCustomToast(options: { content?: ReactNode; duration?: number }) {
        showTimed({ ...options, type: 'BottomCustomToast' });
      },
      showSellerAlert({ title = '开店需知', imgUrl = OPEN_SHOP_NEED_URL } = {}) {
        const settled = sellerSettled.info === '1';
        showAlert(
          {
            content: settled ? '登录后台查看功能！' : '开店后可在后台体验功能',
            right: settled ? '查询后台地址' : '我要开店',
          },
          (index) => {
            hide();
            if (index !== 1) return;
            if (settled) NavigationService.navigate('AlreadyCommitInfo');
            else NavigationService.navigate('SellerShopSupport', { title, imgUrl });
          },
        );
      },
      /** Closes what is shown, without calling anybody back. */
      hide,
    },
  };
}

const isNote = ({ type }: ModalRequest) => type === 'toast' || type === 'BottomCustomToast';

export type ModalOperations = ReturnType<typeof createModalHost>['operations'];

const ModalContext = createContext<ModalOperations | undefined>(undefined);

/** The one modal host of the app. */
export function ModalProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createModalHost);
  const [request, setRequest] = useState<ModalRequest>();
  useEffect(() => host.start(setRequest), [host]);
  return (
    <ModalContext value={host.operations}>
      {children}
      {request ? (
        <LayerPortal key={request.id} kind={isNote(request) ? 'toast' : 'modal'}>
          <ModalLayer request={request} hide={host.operations.hide} />
        </LayerPortal>
      ) : null}
      <LayerOutlet rank={0} />
    </ModalContext>
  );
}

/** Asks the app's modal host for alerts, sheets and notes. It shows one at a time. */
export function useModal(): ModalOperations {
  const operations = use(ModalContext);
  if (!operations) throw new Error('useModal needs a ModalProvider above it');
  return operations;
}
