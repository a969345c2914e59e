import { type ComponentType, type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { KitModal, type KitModalProps } from './KitModal';
import { type Destroy, mountComponent } from './OverlayHost';

export type StatedModalOptions = Omit<KitModalProps, 'visible' | 'children'> & {
  content: ReactNode;
};
export type StatedModalHandle = {
  /** Closes the modal with its animation. */
  hide: () => void;
  /** Removes it at once, or after a delay in milliseconds. */
  destroy: Destroy;
};

type Stated = { visible: boolean; hide: () => void };
type Hideable = { hide: () => void };

/** Time for the closing animation before the modal is removed. */
const REMOVAL_DELAY = 1000;

/** Gives a component that is mounted in the overlay host a visibility of its own. */
export function stateWrapper<Props extends object>(Wrapped: ComponentType<Props & Stated>) {
  return function StatedComponent(props: Props & { destroy: Destroy; ref?: Ref<Hideable> }) {
    const { ref, ...rest } = props;
    const [visible, setVisible] = useState(true);
    const hide = () => {
      setVisible(false);
      props.destroy(REMOVAL_DELAY);
    };
    useImperativeHandle(ref, () => ({ hide }));
    return <Wrapped {...(rest as unknown as Props)} visible={visible} hide={hide} />;
  };
}

export function StatedModal({
  content,
  onClose,
  hide,
  ...options
}: StatedModalOptions & Stated & { destroy?: Destroy }) {
  // The caller's own work comes first; when it fails, the modal stays.
  const close = () => new Promise((done) => done(onClose?.())).then(hide, console.log);
  return (
    <KitModal transparent={false} {...options} onClose={close}>
      {content}
    </KitModal>
  );
}

const MountedModal = stateWrapper<StatedModalOptions>(StatedModal);

/** Opens a modal without a flag in the screen; it removes itself after closing. */
export function showStatedModal(options: StatedModalOptions): StatedModalHandle {
  const { destroy, ref } = mountComponent<StatedModalOptions, Hideable>(MountedModal, options);
  return { destroy, hide: () => ref.current?.hide() };
}

showStatedModal.StateModal = StatedModal;
