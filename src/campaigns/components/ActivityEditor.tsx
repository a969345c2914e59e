/*
 * Holds a new activity as one form object that the rows edit piece by piece, then checks it, sends
 * it and closes the page. Plain fields write through `change`. The area and the description come
 * back as device events, while goods and gifts come back through callbacks handed to the picker
 * pages. An area must be chosen before those pickers open, and changing it can empty what they
 * chose. Submitting moves `step` from filling to sending to done, or back to filling on failure,
 * and `step` also decides what is asked when the user leaves.
 */
import { useState } from 'react';
import { Keyboard, Pressable, Text } from 'react-native';
import { AskingField, FormContext } from '@/components/form/Field';
import { useEntries } from '@/components/form/interrupted';
import { sameContent } from '@/components/form/path';
import { Icon } from '@/components/icons/Icon';
import { errorModal, onUploadError, showConfirmDialog } from '@/components/overlay/dialogs';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { MediaPickerButton } from '@/components/upload/PickerButton';
import type { PickedFile } from '@/components/upload/pickedFile';
import { uploadImage } from '@/components/upload/uploadImage';
import { getGoodsInfo } from '@/domain/supplier/goodsApi';
import { checkQualification } from '@/domain/supplier/supplierShop';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { useDeviceEvent } from '@/kernel/useDeviceEvent';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import type { AreaOperator, CampaignKind } from '../api';
import { type ActivityForm, countSkus, faultIn, forArea, toBody } from '../lib/activityForm';
import { AREA_SELECTED_LIST, CREATE_ACTIVITY_SUCCEED, DESC_CONTENT_CHANGED } from '../lib/events';
import { namesOf, sources } from '../lib/sources';
import { useLaunch } from '../lib/useLaunch';
import { AmountField } from './AmountField';
import { AreaOperatorPicker } from './AreaOperatorPicker';
import { DaysRow } from './DaysRow';
import { NameRow } from './NameRow';
import { Block, Counted, Row } from './Row';
import { SubmitBar } from './SubmitBar';
import { TickSheet } from './TickSheet';

const { navigate } = NavigationService;

/**
 * `initial` is both the starting content and the yardstick for unsaved changes, so it has to keep
 * the content the form began with.
 */
type Props = { title: string; kind: CampaignKind; toolId: Id; initial: ActivityForm; copied?: Id };

/** The form for a new activity, which it also sends and opens to buyers. */
export function ActivityEditor({ title, kind, toolId, initial, copied }: Props) {
  // `entries` isn't read here. It is passed on through `FormContext`, which wraps the badge field
  // alone.
  const [form, setForm, entries] = useEntries(initial);
  // Merges into the latest state instead of the rendered `form`. An upload that ends late would
  // otherwise bring back the values from when it began and wipe out what was typed meanwhile.
  const change = (changes: Partial<ActivityForm>) => setForm((last) => ({ ...last, ...changes }));
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  const { showBottom } = useModal();
  // Asked for early, so that `chooseArea` can usually open its sheet without waiting. Just the
  // number of entries matters.
  const supplierGoods = useRecord(() => getGoodsInfo({ pageNo: 1 }), []);
  const { launch, waitFor, drop } = useLaunch(copied);
  // A failed launch leads back from 'sending' to 'filling'. 'done' is final and lasts for the
  // short while until the page closes.
  const [step, setStep] = useState<'filling' | 'sending' | 'done'>('filling');
  // Leaves the page and gives up the launch. The check in front keeps a late call from popping a
  // page that isn't this one.
  const throwAway = () => {
    if (!isInFront()) return;
    drop();
    NavigationService.pop();
  };
  // While filling, the question depends on whether the content differs from `initial`. While
  // sending it is asked regardless, with a text that warns of the loss. Once done there is nothing
  // to ask or to drop, although the form still differs from `initial`.
  const back = useAskToLeave(
    step === 'sending' || (step === 'filling' && !sameContent(form, initial)),
    step === 'done' ? undefined : throwAway,
    step === 'sending'
      ? '活动正在提交，确定要返回吗？ \n 返回后活动将会失效，填写内容将会被清空'
      : undefined,
    (answer) =>
      waitFor(
        answer.then((isGone) => {
          if (!isGone) return;
          // The page was left without an answer, as by a notice. The question has said what happens then.
          drop();
          if (step === 'sending') toast.info('活动已取消提交');
        }),
      ),
  );

  useDeviceEvent<string>(DESC_CONTENT_CHANGED, (desc) => change({ desc }));
  // The event carries a list because the picker can also serve several operators. This form takes
  // the first one.
  useDeviceEvent<AreaOperator[]>(AREA_SELECTED_LIST, ([area]) => {
    // Works on the latest state, since the form may have changed between the question and its
    // answer.
    const take = () => setForm((last) => forArea(last, area));
    const hasChosen = form.goods.length > 0 || form.gifts.length > 0;
    // Relies on `forArea` returning the very same object when the area calls for no change. A copy
    // with equal content would make the question appear for the operator that is already chosen.
    if (!hasChosen || forArea(form, area) === form) return take();
    showConfirmDialog('提示', '更换区域后，已选的商品和已填的价格将会被清空', take, {
      okText: '更换',
    });
  });

  const chooseArea = () =>
    run(async () => {
      Keyboard.dismiss();
      const isKnown = supplierGoods.value?.data.length;
      // A count of 0 from the early request is asked again, just like a missing one. A supplier
      // who had no goods at first, added some and came back is thus let through.
      const hasGoods = isKnown || (await getGoodsInfo({ pageNo: 1 })).data.length;
      // The request may outlast the page. Without this check the sheet or the dialog could open
      // over another page.
      if (!isInFront()) return;
      if (hasGoods)
        showBottom({
          scrollEnable: false,
          content: (
            <AreaOperatorPicker applyType={kind} areaSelectList={form.area ? [form.area] : []} />
          ),
        });
      else
        showConfirmDialog(
          '温馨提示',
          '还未添加商品，请添加',
          () =>
            run(async () => {
              if (await checkQualification()) navigate('SupplierCategorySelection');
            }),
          { okText: '添加商品' },
        );
    });

  // An empty selection is shown as all sources ticked. The codes are kept as one string, so ['A',
  // 'B'] is stored as "A,B" and split again when the sheet opens.
  const chooseSources = () =>
    showBottom({
      scrollEnable: false,
      content: (
        <TickSheet
          title="请选择用户来源"
          options={sources.map(({ code, name }) => ({ key: code, name }))}
          ticked={form.sources ? form.sources.split(',') : sources.map(({ code }) => code)}
          onConfirm={(codes) => change({ sources: codes.join(',') })}
        />
      ),
    });

  // Wraps an opener into a press handler that insists on an area first. The opener gets the
  // operator's id as it is at the time of the press, and the callbacks below hold on to it.
  const openPicker = (open: (operatorIds: number) => void) => () => {
    if (form.area?.id) open(form.area.id);
    else toast.info('请先选择参与活动区域');
  };
  // The browser's forward button may reopen the picker of an operator that is no longer chosen.
  const take = (operatorId: number, chosen: Partial<Pick<ActivityForm, 'goods' | 'gifts'>>) =>
    setForm((last) => (last.area?.id === operatorId ? { ...last, ...chosen } : last));
  const chooseGoods = openPicker((operatorIds) =>
    navigate('ActivitySelectGoods', {
      operatorIds,
      activitySelectedGoods: form.goods,
      // Opened for operator 7, this callback passes 7 to `take`. If the area is 9 by the time the
      // goods arrive, the form stays as it is.
      setActivitySelectedGoods: (goods: ActivityForm['goods']) => take(operatorIds, { goods }),
      applyType: kind,
    }),
  );
  const chooseGifts = openPicker((operatorIds) =>
    navigate('ActivityGiftGoods', {
      operatorIds,
      activitySelectedGoods: form.gifts,
      setActivitySelectedGoods: (gifts: ActivityForm['gifts']) => take(operatorIds, { gifts }),
    }),
  );

  const submit = () =>
    run(async () => {
      // The page stays for a moment after success. Another press in that time would create the
      // activity twice.
      if (step === 'done') return;
      // Checked before `step` changes, so a form with a fault never counts as being sent.
      const fault = faultIn(kind, form);
      if (fault) return void toast.info(fault);
      // Set before the launch starts, so that leaving from now on brings the warning about the
      // running submission.
      setStep('sending');
      // On failure the form becomes editable again with its content kept. The error is thrown on
      // to `run`, which also skips the success steps below.
      await launch(toBody(kind, toolId, form), form.area?.id ?? '').catch((failure) => {
        setStep('filling');
        throw failure;
      });
      // Comes before the event and the pause, so that leaving during them no longer asks or drops
      // the finished launch.
      setStep('done');
      deviceEvents.emit(CREATE_ACTIVITY_SUCCEED, true);
      toast.info('活动创建成功');
      // Leaves the page standing for 300 ms after the notice. The user may go back by hand in that
      // time, hence the check before the pop.
      await new Promise((resolve) => setTimeout(resolve, 300));
      if (isInFront()) NavigationService.pop();
    });

  const { goods, gifts } = form;
  // A fixed price has no minimum amount, so that row is left out. Gifts and deductions add a block
  // of their own further down.
  const isFixedPrice = kind === 'FIXED_PRICE';
  return (
    <FormPage
      title={title}
      headerLeftIconColor="#333"
      onLeftClick={back}
      loading={isBusy}
      footer={<SubmitBar title="提交" onPress={submit} />}
    >
      <Block>
        <NameRow name={form.name} onChange={(name) => change({ name })} />
        <Row label="参与活动区域" value={form.area?.name} prompt="请选择" onPress={chooseArea} />
        <FormContext value={entries}>
          <AskingField value="badge">
            <Badge
              url={form.badge}
              onFiles={(files) =>
                run(async () => {
                  const badge = await uploadBadge(files);
                  // Without a picture from the upload, the former badge stays.
                  if (badge) change({ badge });
                })
              }
            />
          </AskingField>
        </FormContext>
        <Row
          label="活动描述"
          value={form.desc}
          prompt="请输入描述内容"
          onPress={() => navigate('InputActivityDesc', { descContent: form.desc })}
        />
      </Block>

      <Block>
        {isFixedPrice ? null : (
          <Row label="使用条件">
            <Text style={styles.text}>金额大于或等于</Text>
            <AmountField
              label="使用条件 金额大于或等于"
              value={form.threshold}
              onChange={(threshold) => change({ threshold })}
              unit="元"
            />
          </Row>
        )}
        <Row
          label={isFixedPrice ? '商品优惠设置' : '活动商品'}
          prompt={isFixedPrice ? '请选择商品' : '请选择活动商品'}
          onPress={chooseGoods}
        >
          {goods.length ? (
            <Counted parts={['已选 ', goods.length, '个商品，共', countSkus(goods), '个规格']} />
          ) : null}
        </Row>
      </Block>

      {kind === 'EMIT_FREE_GIFT' ? (
        <Block>
          <Row label="优惠方式">
            <Text style={styles.text}>单笔订单可领取赠品</Text>
            <AmountField
              isCount
              label="单笔订单可领取赠品"
              value={form.perOrder}
              onChange={(perOrder) => change({ perOrder })}
            />
          </Row>
          <Row label="赠送商品" prompt="请选择赠送商品" onPress={chooseGifts}>
            {gifts.length ? <Counted parts={['已选 ', gifts.length, '个规格']} /> : null}
          </Row>
        </Block>
      ) : null}
      {kind === 'PER_DEDUCTION' ? (
        <Block>
          <Row label="优惠方式">
            <Text style={styles.text}>扣减金额</Text>
            <AmountField
              label="扣减金额"
              // The initial 0 would stand before the typed digits.
              value={form.deduction || ''}
              onChange={(deduction) => change({ deduction })}
              unit="元"
            />
          </Row>
        </Block>
      ) : null}

      <Block>
        <DaysRow startDay={form.startDay} endDay={form.endDay} onChange={change} />
        <Row
          label="用户来源"
          value={namesOf(form.sources)}
          prompt="请选择"
          onPress={chooseSources}
        />
      </Block>
    </FormPage>
  );
}

/** Uploads to the buyers' server, which keeps all pictures. */
async function uploadBadge(files: PickedFile[]): Promise<string | undefined> {
  // A badge is exactly one picture. With none or several nothing is uploaded and the caller keeps
  // what it has.
  if (files.length !== 1) return undefined;
  return (await uploadImage(files, 'buyer'))?.[0];
}

/**
 * Shows the chosen picture, or a prompt while there is none. It keeps no state: the files go up to
 * the editor, which uploads them and passes the new `url` down.
 */
function Badge({ url, onFiles }: { url: string; onFiles: (files: PickedFile[]) => void }) {
  const explain = () =>
    errorModal(
      '活动角标',
      '活动角标可在商城中显示\n建议上传240*120的PNG、JPG格式图片，图片大小1MB以内',
      undefined,
      { okText: '我知道了' },
    );
  return (
    <Row label="活动角标">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="活动角标说明"
        hitSlop={12}
        onPress={explain}
        style={styles.tip}
      >
        <Icon type="reminder-icon" size={16} color="#999" />
      </Pressable>
      <MediaPickerButton
        accessibilityLabel="上传活动角标"
        quality={0.4}
        limit={1}
        mediaType="photo"
        multiple={false}
        fileTypes={['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic']}
        onError={onUploadError}
        onUpload={onFiles}
        style={styles.badge}
      >
        {url ? (
          <CachedImage source={url} resizeMode="contain" style={styles.picture} />
        ) : (
          <Text style={styles.prompt}>请上传图片</Text>
        )}
      </MediaPickerButton>
    </Row>
  );
}

/**
 * The automatic margin of `tip` keeps the help icon beside the label and pushes the picker to the
 * far end. `picture` is 60 by 30, the same 2:1 shape as the recommended 240 by 120.
 */
const styles = createStyle({
  text: { fontSize: 15, lineHeight: 21, color: '$darkGray' },
  tip: { marginRight: 'auto' },
  badge: { minHeight: 32, justifyContent: 'center' },
  picture: { width: 60, height: 30 },
  prompt: { fontSize: 15, lineHeight: 21, color: '$lightGray' },
});
