import {
  createContext,
  isValidElement,
  type ReactNode,
  use,
  useState,
  useSyncExternalStore,
} from 'react';
import { LayerOutlet, LayerPortal } from './layers';
import { type AlertButton, ModalLayer, type ModalRequest } from './ModalLayer';
import { NoteBox, NotePill, showNote } from './notes';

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

/** Who asks for a dialog this soon after another one came doesn't know of it, and waits his turn. */
const TURN_MS = 500;

function createModalHost() {
  let shown: ModalRequest | undefined;
  // Not the time of day: that may be set back.
  let shownAt = 0;
  let waiting: ModalRequest[] = [];
  let id = 0;
  const listeners = new Set<() => void>();

  function show(request: ModalRequest | undefined) {
    shown = request;
    shownAt = performance.now();
    for (const listener of [...listeners]) listener();
  }

  /** Closes what is shown, without calling anybody back. */
  function hide() {
    if (!shown) return;
    show(undefined);
    // What the answer itself opens comes before those that wait.
    setTimeout(() => {
      const [next, ...others] = waiting;
      if (shown || !next) return;
      waiting = others;
      show(next);
    });
  }

  /** A tap beside a sheet or a box, or the back key. An alert wants an answer. */
  function dismiss() {
    const asked = shown;
    if (!asked || asked.type === 'alert') return;
    if (asked.type === 'bottom') asked.callback?.();
    if (shown === asked && (asked.outPressClose ?? true)) hide();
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
    id += 1;
    const request: ModalRequest = {
      ...options,
      id,
      type: type ?? 'alert',
      title,
      content,
      buttons,
      callback,
    };
    if (!shown || performance.now() - shownAt >= TURN_MS) show(request);
    else if (![shown, ...waiting].some((other) => isSame(other, request))) waiting.push(request);
  }

  const showAlert = (
    { title, content, left = '我再看看', right = '确定' }: AlertOptions,
    callback?: Callback,
  ) => {
    const buttons = [{ title: left }, { title: right, active: true }];
    showModal({ title, content, buttons }, callback);
  };

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    getShown: () => shown,
    dismiss,
    operations: {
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
    },
  };
}

/** The same words or the same piece again: a double tap, or two refusals of one page. */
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

export type ModalOperations = ReturnType<typeof createModalHost>['operations'];

const ModalContext = createContext<ModalOperations | undefined>(undefined);

/** The one modal host of the app. */
export function ModalProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createModalHost);
  const request = useSyncExternalStore(host.subscribe, host.getShown);
  return (
    <ModalContext value={host.operations}>
      {children}
      {request ? (
        <LayerPortal key={request.id} kind="modal" onDismiss={host.dismiss}>
          <ModalLayer request={request} onPressBeside={host.dismiss} />
        </LayerPortal>
      ) : null}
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
