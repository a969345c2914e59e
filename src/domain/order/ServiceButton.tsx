import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useServiceChat } from '@/domain/service/useServiceChat';

type Props = {
  goods: readonly { name?: string; image?: string }[];
  /** Texts about the goods for their card in the chat. */
  told: {
    sub_title: string;
    other_title_one: string;
    other_title_two: string;
    other_title_three?: string;
  };
};

/** Opens the chat with the operator, which shows goods of an order as a card. */
export function ServiceButton({ goods, told }: Props) {
  const openChat = useServiceChat();
  const productInfo = {
    visible: true,
    actionText: '发送',
    actionTextColor: '#fff',
    title: goods.length > 1 ? `共${goods.length}个商品` : (goods[0]?.name ?? ''),
    ...told,
    img: goods[0]?.image,
    target: '',
    showCardInfoMsg: 1,
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="联系客服"
      hitSlop={8}
      onPress={() => openChat({ productInfo })}
    >
      <Icon type="ic-zorva-kefu" size={26} color="#333" />
    </Pressable>
  );
}
