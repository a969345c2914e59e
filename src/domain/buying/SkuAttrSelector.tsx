import { useEffect, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { AttributeGroup, AttributeValue } from '@/domain/goods/types';
import { type Choice, isChosen, pairText } from './skuChoice';

type ChipListProps = {
  /** The values of one attribute. */
  skuAttributes: readonly AttributeValue[];
  /** The chips are buttons that open the SKU sheet: none stays chosen. */
  shouldReset?: boolean;
  /** The index of the value that is chosen at first; −1 for none. */
  skuModalDefauSelectIdx?: number;
  handleClickAttr?: (value: AttributeValue) => void;
  checkSelected?: (value: AttributeValue) => boolean;
  /** Pair texts of the values that can be had. */
  enableAttrList?: readonly string[];
  handleOpenSkuModal?: (source: 'origin', at: number) => void;
};

/** Where the chips stand. */
export const SKU_ATTR_KIND = {
  /** In a sheet, to choose from. */
  GOODS_DETAIL_SKUMODAL: 'GoodsDetailSKUModal',
  /** On the page of the goods: a tap opens the sheet. */
  GOODS_DETAIL_SKU: 'GoodsDetailSkU',
  /** In the quick buy of lists. */
  GOODS_IN_HOME_SKU: 'GoodsInHomeSkU',
} as const;

type QuickBuyProps = {
  fromType: typeof SKU_ATTR_KIND.GOODS_IN_HOME_SKU;
  skuAttributes?: readonly AttributeGroup[] | null;
  selectedAttr: Choice;
  /** Its keys are the pair texts of the values that can be had. */
  enableAttr: Readonly<Record<string, unknown>>;
  handleChooseSku: (value: AttributeValue, wasChosen: boolean) => void;
};

type Props =
  | QuickBuyProps
  | (Omit<ChipListProps, 'skuAttributes' | 'shouldReset'> & {
      fromType: Exclude<
        (typeof SKU_ATTR_KIND)[keyof typeof SKU_ATTR_KIND],
        QuickBuyProps['fromType']
      >;
      skuAttributes?: readonly AttributeGroup[] | null;
    });

/** The values of an item's only attribute, large, with their remarks. */
export function SkuAttrSelector(props: Props) {
  const values = props.skuAttributes?.[0]?.skuAttributes ?? [];
  if (props.fromType === SKU_ATTR_KIND.GOODS_IN_HOME_SKU) {
    const { selectedAttr, enableAttr, handleChooseSku } = props;
    return (
      <View accessibilityRole="radiogroup" style={styles.row}>
        {values.map((value) => {
          const isOpen = pairText(value) in enableAttr;
          const wasChosen = isChosen(value, selectedAttr);
          return (
            <LargeChip
              key={value.attrVal}
              value={value}
              isChosen={wasChosen}
              look={isOpen ? undefined : 'closed'}
              onPress={isOpen ? () => handleChooseSku(value, wasChosen) : undefined}
            />
          );
        })}
      </View>
    );
  }
  if (props.fromType === SKU_ATTR_KIND.GOODS_DETAIL_SKUMODAL)
    return <SkuAttrChipList {...props} skuAttributes={values} />;
  const some = values.length ? values : [{ attrKey: '', attrVal: '默认' }];
  return <SkuAttrChipList {...props} skuAttributes={some} shouldReset />;
}

/** Calls `handleClickAttr` for values that are sold out, too: the caller decides what to do. */
export function SkuAttrChipList({
  skuAttributes,
  shouldReset = false,
  skuModalDefauSelectIdx = -1,
  handleClickAttr,
  checkSelected,
  enableAttrList,
  handleOpenSkuModal,
}: ChipListProps) {
  const [flashed, setFlashed] = useState(shouldReset ? skuModalDefauSelectIdx : -1);
  const flash = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const first = skuAttributes[skuModalDefauSelectIdx];
    if (!shouldReset && first) handleClickAttr?.(first);
    return () => clearTimeout(flash.current);
  }, []);

  function press(value: AttributeValue, at: number) {
    if (!shouldReset) return handleClickAttr?.(value);
    setFlashed(at);
    flash.current = setTimeout(() => setFlashed(-1), FLASH_MS);
    handleOpenSkuModal?.('origin', at);
  }

  return (
    <View style={styles.row}>
      {skuAttributes.map((value, at) => (
        <LargeChip
          key={value.attrVal}
          value={value}
          role={shouldReset ? 'button' : 'radio'}
          isChosen={shouldReset ? at === flashed : Boolean(checkSelected?.(value))}
          look={enableAttrList?.includes(pairText(value)) === false ? 'dashed' : undefined}
          onPress={() => press(value, at)}
        />
      ))}
    </View>
  );
}

/** How long a tapped chip stays highlighted while the sheet opens. */
const FLASH_MS = 200;

type LargeChipProps = {
  value: AttributeValue;
  isChosen: boolean;
  role?: 'radio' | 'button';
  /** How a value looks that can't be had. */
  look?: 'closed' | 'dashed';
  onPress?: () => void;
};

const LargeChip = ({
  value: { attrVal, remark },
  isChosen,
  role = 'radio',
  look,
  onPress,
}: LargeChipProps) => (
  <Pressable
    accessibilityRole={role}
    accessibilityLabel={[attrVal, remark].filter(Boolean).join('，')}
    aria-checked={role === 'radio' ? isChosen : undefined}
    aria-disabled={!onPress}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.chip, look && styles[look], isChosen && styles.chosen]}
  >
    <Text
      numberOfLines={1}
      style={[styles.text, look && styles.closedText, isChosen && styles.chosenText]}
    >
      {attrVal}
    </Text>
    {remark ? (
      <Text
        numberOfLines={1}
        style={[styles.remark, look && styles.closedText, isChosen && styles.chosenText]}
      >
        {remark}
      </Text>
    ) : null}
  </Pressable>
);

const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    minWidth: 74,
    maxWidth: 327,
    height: 52,
    paddingHorizontal: 12,
    borderWidth: 0.5,
    borderColor: '#F7F7F7',
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F7F7F7',
  },
  closed: { borderColor: '$colorTextDisabled', backgroundColor: 'transparent' },
  dashed: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '$colorTextDisabled',
    backgroundColor: '$white',
  },
  chosen: { borderColor: '$primaryColor', backgroundColor: '#FFEFED' },
  text: { fontSize: 15, fontWeight: '500', color: '$darkGray' },
  remark: { marginTop: 2, fontSize: 12, color: '$lightGray' },
  closedText: { color: '#BFBFBF' },
  chosenText: { color: '$primaryColor' },
});
