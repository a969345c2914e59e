import { createContext, isValidElement, type ReactNode, use, useState } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { LayerOutlet } from './layers';
import { type AlertButton, ModalLayer, type ModalRequest } from './ModalLayer';
import { NoteBox, NotePill, showNote } from './notes';
import { isInSight, openOver, type PageKey } from './pageLayer';

export type { AlertButton } from './ModalLayer';

type Callback = (index?: number) => unknown;
type AlertOptions = { title?: string; content?: ReactNode; left?: string; right?: string };
type LayerOptions = { content?: ReactNode; outPressClose?: boolean };
type NoteOptions = {
  content?: ReactNode;
  toastType?: string;
  /** Seconds. */
  duration?: number;
};

export type ModalOptions = NoteOptions & {
  type?: ModalRequest['type'] | 'toast' | 'BottomCustomToast' | null;
  title?: string;
  buttons?: AlertButton[];
  outPressClose?: boolean;
  scrollEnable?: boolean;
};

/**
 * A dialog that is requested this soon after another waits for its turn: its caller can't know of the other.
 */
const TURN_MS = 500;

type Shown = { request: ModalRequest; page: PageKey; at: number; close: () => void };

function createModalHost() {
  /** At most one dialog for each page. */
  let shown: readonly Shown[] = [];
  let waiting: readonly [ModalRequest, PageKey][] = [];
  const inSight = () => shown.findLast(({ page }) => isInSight(page));

  function remove(dialog: Shown) {
    shown = shown.filter((other) => other !== dialog);
    // A dialog that the answer opens comes before those that wait.
    setTimeout(() => {
      while (!inSight() && waiting[0]) {
        const [next, ...others] = waiting;
        waiting = others;
        show(...next);
      }
    });
  }

  function show(request: ModalRequest, page: PageKey) {
    const dialog: Shown = {
      request,
      page,
      // Not the time of day: that may be set back.
      at: performance.now(),
      close() {
        layer.close();
        remove(dialog);
      },
    };
    shown = [...shown, dialog];
    const layer = openOver(
      page,
      <ModalLayer request={request} onPressBeside={() => dismiss(dialog)} />,
      { onDismiss: () => dismiss(dialog), onGone: () => remove(dialog) },
    );
  }

  /** Closes the dialog in sight, without calling its callback. */
  function hide() {
    // A caller that opens a page and then closes its dialog means the one over the page before.
    (inSight() ?? shown.at(-1))?.close();
  }

  /** For a tap beside a sheet or a box, and for the back key. An alert stays, as it wants an answer. */
  function dismiss(dialog: Shown) {
    const { type, callback, outPressClose = true } = dialog.request;
    if (type === 'alert') return;
    if (type === 'bottom') callback?.();
    if (outPressClose && shown.includes(dialog)) dialog.close();
  }

  const showToast = ({ content, toastType, duration = 2 }: NoteOptions) =>
    void showNote(
      'middle',
      <NoteBox content={content} hasTick={toastType === 'success'} />,
      duration,
    );
  const showBottomCustomToast = ({ content, duration = 2 }: NoteOptions) =>
    void showNote('bottom', <NotePill content={content} />, duration);

  /** Shows a dialog in the place of the present one, or after it when that has only just come. */
  function showModal({ type, ...options }: ModalOptions, callback?: Callback) {
    if (type === 'toast') return showToast(options);
    if (type === 'BottomCustomToast') return showBottomCustomToast(options);
    const { title = '', content = '', buttons = [] } = options;
    const request: ModalRequest = {
      ...options,
      type: type ?? 'alert',
      title,
      content,
      buttons,
      callback,
    };
    // An alert without a choice stays when the user goes to another page.
    const isTold = request.type === 'alert' && buttons.length < 2;
    const page = isTold ? null : NavigationService.getPageKey();
    const present = inSight();
    if (!present || performance.now() - present.at >= TURN_MS) {
      present?.close();
      show(request, page);
      return;
    }
    const others = [present.request, ...waiting.map(([other]) => other)];
    if (!others.some((other) => isSame(other, request))) waiting = [...waiting, [request, page]];
  }

  const showAlert = (
    { title, content, left = '我再看看', right = '确定' }: AlertOptions,
    callback?: Callback,
  ) => {
    const buttons = [{ title: left }, { title: right, active: true }];
    showModal({ title, content, buttons }, callback);
  };

  return {
    showModal,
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
    showToast,
    showBottomCustomToast,
    hide,
  };
}

/** True for the same dialog again, as after a double tap or two refused calls of one page. */
const isSame = (one: ModalRequest, other: ModalRequest) =>
  one.type === other.type &&
  one.title === other.title &&
  (one.content === other.content || isSamePiece(one.content, other.content));

function isSamePiece(one: ReactNode, other: ReactNode) {
  if (!isValidElement<Values>(one) || !isValidElement<Values>(other)) return false;
  const names = new Set([...Object.keys(one.props), ...Object.keys(other.props)]);
  const isEqual = (value: unknown, theOther: unknown) =>
    Object.is(value, theOther) || (typeof value === 'function' && typeof theOther === 'function');
  return (
    one.type === other.type &&
    [...names].every((name) => isEqual(one.props[name], other.props[name]))
  );
}
type Values = Record<string, unknown>;

export type ModalOperations = ReturnType<typeof createModalHost>;

const ModalContext = createContext<ModalOperations | undefined>(undefined);

/** The one modal host of the app. */
export function ModalProvider({ children }: { children?: ReactNode }) {
  const [operations] = useState(createModalHost);
  return (
    <ModalContext value={operations}>
      {children}
      <LayerOutlet rank={0} />
    </ModalContext>
  );
}

/** Asks the app's modal host for alerts and sheets, one at a time, and for short notes. */
export function useModal(): ModalOperations {
  const operations = use(ModalContext);
  if (!operations) throw new Error('useModal needs a ModalProvider above it');
  return operations;
}
