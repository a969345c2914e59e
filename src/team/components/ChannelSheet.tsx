/*
 * Picks one channel from a tree of two levels. Turning the wheels changes only the ids held in
 * Wheels, and the id goes to the caller when the header confirms. Confirming calls onChoose alone,
 * so closing the sheet then is up to the caller.
 */
import { useState } from 'react';
import { KitModal } from '@/components/overlay/KitModal';
import { ModalHeader } from '@/components/overlay/ModalHeader';
import { PickerWheel } from '@/components/wheel/PickerWheel';
import type { Channel, ChannelNode } from '../goodsApi';

type Props = {
  visible: boolean;
  tree: ChannelNode[];
  /** The id of the chosen channel, which may be of either level. */
  chosen?: number;
  onClose: () => unknown;
  onChoose: (id: number) => unknown;
};

/** Chooses a customer channel on two wheels. The second one has the channels below the first. */
export const ChannelSheet = ({ visible, onClose, ...wheels }: Props) => (
  <KitModal popup maskClosable visible={visible} animationType="slide-up" onClose={onClose}>
    <Wheels {...wheels} onClose={onClose} />
  </KitModal>
);

const toItem = ({ id, name }: Channel) => ({ label: name, value: id });

function Wheels({ tree, chosen, onClose, onChoose }: Omit<Props, 'visible'>) {
  const [ids, setIds] = useState<(number | undefined)[]>(() => {
    // A chosen child starts both wheels at its place. A chosen channel of the first level has no
    // parent here, so its own id serves for the first wheel.
    const above = tree.find(({ children }) => children?.some(({ id }) => id === chosen));
    return [above?.current.id ?? chosen, chosen];
  });
  const node = tree.find(({ current }) => current.id === ids[0]) ?? tree[0];
  const below = node?.children ?? [];
  // Once the first wheel turns, the old second id isn't among the new children, and the first
  // child takes over. A channel without children stands for itself. With an empty tree this is
  // undefined, and confirming does nothing.
  const last = below.find(({ id }) => id === ids[1]) ?? below[0] ?? node?.current;
  return (
    <>
      <ModalHeader
        title="选择渠道"
        handleCancel={onClose}
        handleOk={() => last && onChoose(last.id)}
      />
      <PickerWheel
        data={[tree.map(({ current }) => toItem(current)), below.map(toItem)]}
        value={[node?.current.id, last?.id]}
        names={['渠道', '二级渠道']}
        onChange={(values) => setIds(values)}
      />
    </>
  );
}
