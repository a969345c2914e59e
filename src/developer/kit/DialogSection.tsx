/*
 * Opens each kind of dialog from a row of buttons and shows the small parts used inside them. Most
 * dialogs hang on one state, `open`, which names the one to show; the activity rules go through
 * `showMid` of the modal provider instead. A sending state, shared by the page's own button group
 * and the confirm dialog, imitates a request that takes a moment.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { KitButton } from '@/components/button/KitButton';
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { CommonModal } from '@/components/overlay/CommonModal';
import { useModal } from '@/components/overlay/ModalProvider';
import { OperationContent } from '@/components/overlay/OperationContent';
import { Popup } from '@/components/overlay/Popup';
import { PublicModal } from '@/components/overlay/PublicModal';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { ProductImage } from '@/components/picture/ProductImage';
import { LabelValueUnit } from '@/components/text/LabelValueUnit';
import { createStyle } from '@/components/theme';
import { PhotoWall } from '@/components/upload/PhotoWall';
import { Thumbnails } from '@/components/upload/Thumbnails';
import { GiftWall } from '@/domain/cards/combos/ComboItemsStrip';
import { ProductGroup } from '@/domain/cards/combos/ProductGroup';
import { samples } from './samples';

/**
 * The closing line break matters: the text is repeated to make long samples, and each copy has to
 * start on a new line.
 */
const RULES =
  '1. 活动期间，每成功邀请一家门店完成认证，您即获得一张优惠券。\n2. 优惠券自发放之日起 30 天内有效，可在【我的-优惠券】中查看。\n';
/**
 * `tab` holds one of these keys, and its first value, 'shop', has to be among them.
 */
const TABS = [
  { key: 'shop', title: '店铺' },
  { key: 'area', title: '区域' },
];
/**
 * Labels count from 1, so the first picture belongs to shelf 1. They are long on purpose of
 * layout: the walls have to cope with more than a word or two.
 */
const PHOTOS = samples.goods.map((url, at) => ({
  url,
  label: `第 ${at + 1} 层货架：整箱陈列，商标朝外，价签对齐`,
}));
/**
 * The price is the same for each gift while the quantity grows with the position: 1, 2, 3 and so
 * on.
 */
const GIFT = samples.goods.map((mainImage, at) => ({ mainImage, price: 990, quantity: at + 1 }));

/** Frames for dialogs and sheets, and the small parts in them. */
export function DialogSection() {
  const { showMid } = useModal();
  // Holds the name of the open dialog, or undefined for none. As there is a single name, two of
  // these dialogs can't be open at once. Names such as 'corner' and 'low' pick a variant of a
  // dialog, not another component.
  const [open, setOpen] = useState<string>();
  const [tab, setTab] = useState('shop');
  const [isSending, setSending] = useState(false);
  const close = () => setOpen(undefined);
  // Stands in for a request: the buttons show their loading state for 1.5 seconds, then it ends
  // and the dialog closes. From the button group on the page there may be no dialog open, and
  // `close` then changes nothing.
  const send = () => {
    setSending(true);
    setTimeout(() => {
      setSending(false);
      close();
    }, 1500);
  };
  // Returns a handler instead of opening the dialog, so `rules(20)` can stand in the table below
  // and the text is built on the press. It then has 20 copies of the two rules, enough to try
  // scrolling.
  const rules = (repeated: number) => () =>
    showMid({ content: <ActivityRulesModal showClosed content={RULES.repeat(repeated)} /> });

  // A key here is both the label of a button and its React key.
  const actions = {
    Popup: () => setOpen('popup'),
    'Popup, corner': () => setOpen('corner'),
    PublicModal: () => setOpen('public'),
    'PublicModal, low': () => setOpen('low'),
    ActivityRulesModal: rules(1),
    'ActivityRulesModal, long': rules(20),
    CommonModal: () => setOpen('common'),
    'CommonModal, tabs': () => setOpen('tabs'),
    ProductGroup: () => setOpen('group'),
  };
  // `Popup` is mounted just while it is open, whereas the other dialogs stay mounted and follow
  // `visible`. One `PublicModal` serves two samples: 'low' changes its title, leaves out the body
  // and adds a fixed size, and for other names the style is `false`, which React Native ignores.
  // The gift wall opens the same `ProductGroup` as the button does.
  return (
    <View style={styles.section}>
      <View style={styles.buttons}>
        {Object.entries(actions).map(([name, action]) => (
          <KitButton key={name} size="small" onPress={action}>
            {name}
          </KitButton>
        ))}
      </View>
      <PhotoWall name="陈列商品：" photos={PHOTOS} />
      <PhotoWall name="陈列指导图：" photos={PHOTOS} doNotIntroduce />
      <Thumbnails urls={PHOTOS.map(({ url }) => url)} />
      <LabelValueUnit label="任务奖励：" text="满减券 ¥10" infoType="warning" boldInfo />
      <LabelValueUnit label="任务名称：" text={RULES} infoType="importance" numberOfLines={2} />
      <LabelValueUnit label="报名时间：" text="2027-01-01 至 2027-01-31" />
      <GiftWall items={GIFT} leftIcon onShowMore={() => setOpen('group')} />
      <BmBtnGroup
        btns={[
          { label: '领取记录' },
          { label: '赠送', type: 'danger', loading: isSending, onPress: send },
        ]}
      />
      <EmptyInterface />

      {open === 'popup' || open === 'corner' ? (
        <Popup
          ring={open === 'corner' ? 'corner' : 'below'}
          accessibilityLabel="今日活动"
          onClose={close}
        >
          <ProductImage src={samples.goods[0]} width={280} height={320} style={styles.card} />
        </Popup>
      ) : null}
      <PublicModal
        visible={open === 'public' || open === 'low'}
        modalStyle={open === 'low' && styles.low}
        content={
          <OperationContent
            title={open === 'low' ? '是否保存领取人手机号？' : '取消任务'}
            body={open === 'low' ? null : RULES.repeat(5)}
            btns={[
              { label: '取消', action: close },
              { label: '确定', type: 'danger', loading: isSending, action: send },
            ]}
          />
        }
      />
      <CommonModal visible={open === 'common'} title="选择品牌" onClose={close}>
        <Text style={styles.text}>{RULES}</Text>
      </CommonModal>
      <CommonModal
        visible={open === 'tabs'}
        tabData={TABS}
        currentTab={tab}
        setCurrentTab={setTab}
        onClose={close}
      >
        <Text style={styles.text}>{tab}</Text>
      </CommonModal>
      <ProductGroup visible={open === 'group'} itemId={200009} onCancel={close} />
    </View>
  );
}

const styles = createStyle({
  section: { padding: 12, rowGap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { borderRadius: 12, backgroundColor: '$white' },
  low: { width: 320, height: 160 },
  text: { padding: 16, fontSize: 15, lineHeight: 22, color: '$ink' },
});
