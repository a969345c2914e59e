/*
 * Keeps the whole form in one state and lets other screens fill in parts of it. The description
 * and the areas arrive as device events, the products and award steps through callbacks that
 * travel with the navigation, and all of them end in `change`. Submitting just shows the text that
 * `stockingAnswer` makes of the form.
 */
import { useState } from 'react';
import { Keyboard, Text } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { sameContent } from '@/components/form/path';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { createStyle, themes } from '@/components/theme';
import { toYuan } from '@/kernel/money';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useDeviceEvent } from '@/kernel/useDeviceEvent';
import type { AreaOperator } from '../api';
import { AmountField } from '../components/AmountField';
import { AreaOperatorPicker } from '../components/AreaOperatorPicker';
import { DaysRow } from '../components/DaysRow';
import { NameRow } from '../components/NameRow';
import { Block, Counted, Row } from '../components/Row';
import { SubmitBar } from '../components/SubmitBar';
import { AREA_SELECTED_LIST, DESC_CONTENT_CHANGED } from '../lib/events';
import { emptyStocking, type StockingForm, stockingAnswer } from '../lib/stocking';

const { navigate } = NavigationService;
/**
 * `TabSupplierMarketing` tells stocking activities by the same literal, so the spelling has to
 * stay equal in both places.
 */
const STOCKING = 'AUTU_SET_SHOP';

/** The form of a stocking activity, which is only a demonstration: it sends nothing. */
export default function CreateYJPDActivity({ route }: ScreenProps<'CreateYJPDActivity'>) {
  // The default stands in for a missing title only; an empty one from the route would be shown as
  // it is.
  const { activitTitleName = '一键铺店' } = route.params;
  const [form, setForm] = useState(emptyStocking);
  // Merges into the latest state and not into the `form` of one render. The callbacks given to
  // other screens may run long after the render that made them, and spreading its old `form` would
  // undo whatever was filled in since.
  const change = (changes: Partial<StockingForm>) => setForm((last) => ({ ...last, ...changes }));
  const { showBottom } = useModal();
  // `change` makes a new object each time, so a comparison by identity would still call the form
  // changed after an edit was taken back.
  const back = useAskToLeave(!sameContent(form, emptyStocking));
  // `InputActivityDesc` emits this with the full text when it is saved, so clearing the field
  // there clears the description here.
  useDeviceEvent<string>(DESC_CONTENT_CHANGED, (desc) => change({ desc }));
  // The list that arrives replaces the former areas; the two are not merged.
  useDeviceEvent<AreaOperator[]>(AREA_SELECTED_LIST, (areas) => change({ areas }));

  // The content of the sheet is built at the tap and starts from the areas of that render. A later
  // choice comes back by the event above, not through this call.
  function chooseAreas() {
    // A field of the form may still have the focus, and its keyboard would take the room at the
    // bottom where the sheet appears.
    Keyboard.dismiss();
    showBottom({
      scrollEnable: false,
      content: <AreaOperatorPicker applyType={STOCKING} areaSelectList={form.areas} />,
    });
  }
  function chooseProduct() {
    // Without an area there is no way on to the products. `void` makes the early return yield
    // undefined, whatever the toast gives back.
    if (!form.areas.length) return void toast.info('请先选择参与活动区域');
    navigate('ActivityAddGiftGoods', {
      data: form.products,
      // Gets the chosen products as a whole list, which replaces the one passed in `data`.
      setData: (products: StockingForm['products']) => change({ products }),
      applyType: STOCKING,
    });
  }

  const { areas, awards, needsPhotos } = form;
  // Of the products only the first is shown. While the list is empty `product` is undefined, which
  // hides its name and price and turns the prompt from 重新选择 into 请选择铺店商品.
  const [product] = form.products;
  return (
    <FormPage
      title={activitTitleName}
      onLeftClick={back}
      headerLeftIconColor="#333"
      footer={<SubmitBar title="提交" onPress={() => toast.info(stockingAnswer(form))} />}
    >
      <Block>
        <NameRow name={form.name} onChange={(name) => change({ name })} />
        <Row label="参与活动区域" prompt="请选择" onPress={chooseAreas}>
          {areas.length ? <Counted parts={['已选', areas.length, '个区域']} /> : null}
        </Row>
        <Row
          label="活动描述"
          note="（选填）"
          value={form.desc}
          prompt="请输入描述内容"
          onPress={() => navigate('InputActivityDesc', { descContent: form.desc })}
        />
      </Block>
      <Block>
        <Row
          label="铺店商品"
          prompt={product ? '重新选择' : '请选择铺店商品'}
          onPress={chooseProduct}
        />
        {product ? (
          <>
            <Text numberOfLines={2} style={styles.product}>
              {product.name}
            </Text>
            <Row label={product.attrInfo ?? ''} value={`¥${toYuan(product.price)}`} />
          </>
        ) : null}
        <Row label="建议区域销售价" note="（选填）">
          <AmountField
            label="建议区域销售价"
            value={form.areaPrice}
            onChange={(areaPrice) => change({ areaPrice })}
            unit="元"
          />
        </Row>
        <Row label="建议门店零售价" note="（选填）">
          <AmountField
            label="建议门店零售价"
            value={form.retailPrice}
            onChange={(retailPrice) => change({ retailPrice })}
            unit="元"
          />
        </Row>
      </Block>
      <Text style={styles.caption}>任务设置</Text>
      <Block>
        <Row label="下单门店数">
          <Text style={styles.text}>不少于</Text>
          <AmountField
            isCount
            label="下单门店数 不少于"
            value={form.shops}
            onChange={(shops) => change({ shops })}
          />
        </Row>
        <Row label="且单门店商品采购数">
          <Text style={styles.text}>不少于</Text>
          <AmountField
            isCount
            label="单门店商品采购数 不少于"
            value={form.pieces}
            onChange={(pieces) => change({ pieces })}
          />
        </Row>
        <Row label="是否需拍货架陈列照">
          {[true, false].map((isNeeded) => (
            <KitCheckbox
              key={String(isNeeded)}
              checked={needsPhotos === isNeeded}
              checkedIconColor={themes.$brand_color}
              onChange={() => change({ needsPhotos: isNeeded })}
            >
              {isNeeded ? '需要' : '不需要'}
            </KitCheckbox>
          ))}
        </Row>
      </Block>
      <Block>
        <DaysRow startDay={form.startDay} endDay={form.endDay} onChange={change} />
        <Row
          label="奖励设置"
          prompt="请设置奖励"
          onPress={() =>
            navigate('AwardSet', {
              awardList: awards,
              // Takes the full list of steps, so a step that was removed there is gone here too.
              // Two steps make the row read 已设置, 2, 个阶梯; with none the count is left out.
              setAwardList: (steps: StockingForm['awards']) => change({ awards: steps }),
            })
          }
        >
          {awards.length ? <Counted parts={['已设置', awards.length, '个阶梯']} /> : null}
        </Row>
      </Block>
    </FormPage>
  );
}

const styles = createStyle({
  product: {
    marginTop: 10,
    marginHorizontal: 12,
    fontSize: 15,
    lineHeight: 21,
    color: '$darkGray',
  },
  caption: {
    marginBottom: 8,
    marginHorizontal: 12,
    fontSize: 14,
    lineHeight: 20,
    color: '$lightGray',
  },
  text: { fontSize: 15, lineHeight: 21, color: '$darkGray' },
});
