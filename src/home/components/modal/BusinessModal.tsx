/*
 * Shows one of four contents in a modal, picked by `name`, which also fixes the type of
 * `exactData` and the look of the modal. The open state lives here and follows `show` whenever
 * that prop changes, while the content gets `close` to end itself.
 */
import { type ComponentProps, type ComponentType, useState } from 'react';
import { KitModal, type KitModalProps } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';
import { GoodsSourceCategoryModal } from './GoodsSourceCategoryModal';
import { GoodsSourceSpecModal } from './GoodsSourceSpecModal';
import { HomeForBCategoryModal } from './HomeForBCategoryModal';
import { TipsModal } from './TipsModal';

const contents = {
  HomeForBCategoryModal,
  GoodsSourceCategoryModal,
  GoodsSourceSpecModal,
  TipsModal,
};
type Name = keyof typeof contents;
/**
 * Derives the data type from the content's own props, so a new entry in `contents` needs an
 * `exactData` prop.
 */
type DataOf<Content extends Name> = ComponentProps<(typeof contents)[Content]>['exactData'];

const centred = { animationType: 'fade', transparent: true } as const;
const presentations: Record<Name, Partial<KitModalProps>> = {
  HomeForBCategoryModal: { ...centred, accessibilityLabel: '经营类目' },
  GoodsSourceCategoryModal: {
    popup: true,
    animationType: 'slide-down',
    maskClosable: true,
    accessibilityLabel: '全部分类',
  },
  GoodsSourceSpecModal: {
    popup: true,
    animationType: 'slide-up',
    maskClosable: true,
    accessibilityLabel: '选择规格',
  },
  TipsModal: { ...centred, maskClosable: true },
};

type Props<Content extends Name> = {
  name: Content;
  /** Without `show` the modal is open from the beginning. */
  show?: boolean;
  /** Called with false when the modal closes itself. */
  setShow?: (isShown: false) => void;
  exactData: DataOf<Content>;
};

/** A modal over the page. `name` chooses its content. */
export function BusinessModal<Content extends Name>({
  name,
  show,
  setShow,
  exactData,
}: Props<Content>) {
  // The last `show` seen. Comparing with it lets the modal close itself while `show` is still
  // true; to reopen it, the caller has to change `show` to false and then back to true.
  const [given, setGiven] = useState(show);
  const [isOpen, setOpen] = useState(show ?? true);
  if (given !== show) {
    setGiven(show);
    // If `show` becomes undefined, the modal stays as it is.
    setOpen(show ?? isOpen);
  }
  const close = () => {
    setOpen(false);
    setShow?.(false);
  };
  const Content = contents[name] as ComponentType<{
    exactData: DataOf<Content>;
    close: () => void;
  }>;
  // The category question gets no `onClose`, so it ends only through the `close` given to its
  // content.
  return (
    <KitModal
      {...presentations[name]}
      visible={isOpen}
      onClose={name === 'HomeForBCategoryModal' ? undefined : close}
      style={styles.box}
    >
      <Content exactData={exactData} close={close} />
    </KitModal>
  );
}

const styles = createStyle({
  box: { width: '100%', maxWidth: '100%', backgroundColor: 'transparent' },
});
