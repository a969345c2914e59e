/*
 * Builds a shop's papers as a list of row descriptors, each an input or fixed text depending on
 * `access`, and sends what was entered. The entries live in the form; local state holds only
 * whether the channel picker is open and which groups were loaded, and both pickers write their
 * choice back into the form. Saving and approving go through the form to `submit`, which checks
 * the channel and the licence, works out the changes, and sends them or asks first. Refusing
 * bypasses the form and asks at once. A send that succeeds leaves the page.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { useFieldValue, useForm, whileSending } from '@/components/form/Field';
import {
  type FormFieldDescriptor,
  longText,
  PackInputForm,
  type TextDescriptor,
} from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { closeNote } from '@/components/overlay/notes';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { AreaRow } from '@/domain/area/AreaRow';
import { areaText } from '@/domain/area/addressLine';
import type { LocatedAddress } from '@/domain/area/located';
import { band } from '@/domain/papers/band';
import { PaperPhotos } from '@/domain/papers/PaperPhotos';
import { PaperPictures } from '@/domain/papers/PaperPictures';
import { useLicenceReader } from '@/domain/papers/useLicenceReader';
import type { ShopCertification } from '@/domain/session/api';
import { PHONE_REG, typedPhone } from '@/domain/session/typedText';
import { reloadIfRefused } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import {
  type Access,
  type accessToChannel,
  type Changes,
  changesOf,
  entriesOf,
  type PapersEntries,
  REFUSAL,
  sendPapers,
} from '../lib/papers';
import { type CustomerGroup, getSelectList } from '../papersApi';
import { CustomerChannelPicker } from './CustomerChannelPicker';
import { CustomerGroupPicker } from './CustomerGroupPicker';
import { PinRow } from './PinRow';
import { choiceRow, fixedRow } from './papersRows';

type Props = Pick<ScreenProps<'SalesmanUserAuth'>, 'navigation'> & {
  papers: ShopCertification;
  access: Access;
  /**
   * 'choose' gives a row that opens the picker, 'read' gives fixed text, and with another value
   * there is no channel row.
   */
  channelAccess: ReturnType<typeof accessToChannel>;
  /** The operator's shops have codes in the easy-ordering service. */
  hasStoreCodes: boolean;
  /**
   * Enforced on submit only where the pictures can be changed, which is in 'review' and 'edit'.
   */
  needsLicence: boolean;
  reload: () => unknown;
};
type Row = FormFieldDescriptor<PapersEntries>;
/**
 * Each name is both a field of the form and a property of the papers, since a row that can't be
 * changed reads `papers[name]`.
 */
type TextName =
  'license' | 'licenseName' | 'contact' | 'shopName' | 'address' | 'tel' | 'zupStoreCode';
/**
 * The two flags are taken out by `text`; the rest goes into the descriptor and replaces its
 * defaults there.
 */
type TextOptions = Partial<TextDescriptor<PapersEntries>> & {
  isChangeable?: boolean;
  required?: boolean;
};

/** The papers of a shop. The salesman can change as much of them as `access` allows. */
export function PapersForm({
  navigation,
  papers,
  access,
  channelAccess,
  hasStoreCodes,
  needsLicence,
  reload,
}: Props) {
  const modal = useModal();
  const { isBusy, run } = useBusy();
  // Serves twice: as the form's initial values, and as the base on which `submit` lays the
  // entries, so that a field without an input keeps what was known.
  const known = entriesOf(papers);
  const [form] = useForm<PapersEntries>(known);
  const licence = useLicenceReader(form, known.licence);
  // Watched rather than read once, so the row, the check in `submit` and the send follow the
  // latest choice.
  const channel = useFieldValue(form, 'channel');
  const groupIds = useFieldValue(form, 'groupIds') ?? [];
  const [isChannelOpen, setChannelOpen] = useState(false);
  // Holds the loaded groups and also tells that their picker is open: undefined closes it.
  const [groups, setGroups] = useState<readonly CustomerGroup[]>();

  // 'address' opens less than these two: only the legal person, the area, the address and the
  // phone can be changed.
  const isOpen = access === 'review' || access === 'edit';
  const isPlaceOpen = isOpen || access === 'address';
  // A temporary shop needs no licence number, and its phone number isn't held to PHONE_REG. In
  // 'edit' the full rules apply to it as well.
  const isTemporary = Boolean(papers.isTemp) && access !== 'edit';

  // The note and the leaving come after the awaited call, so a rejected one keeps the salesman on
  // the page with his entries. The channel goes along separately from the changes.
  const send = (changes: Changes, done?: string) =>
    run(async () => {
      await reloadIfRefused(whileSending(form, sendPapers(papers, channel?.id, changes)), reload);
      if (done) toast.success(done);
      leave(navigation);
    });
  // The sending waits for the dialog's confirm button. It passes no `done`, so no success note
  // follows.
  const ask = (content: string, changes: Changes) => {
    closeNote();
    modal.showMid({
      content: (
        <ConfirmDialog content={content} rightText="确认" rightClick={() => send(changes)} />
      ),
    });
  };
  // The order of the spreads matters: entries win over what was known, and the groups come last
  // from the watched value, because their row registers no field of its own. A missing licence
  // list and an empty one are refused alike.
  function submit(entries: Partial<PapersEntries>) {
    if (!channel && channelAccess === 'choose') return toast.info('请选择客户渠道', 1);
    if (isOpen && needsLicence && !entries.licence?.length) return toast.info('请上传营业执照');
    const changes = changesOf({ ...known, ...entries, groupIds }, access);
    if (access === 'review') ask('是否确认审核通过该用户的认证信息', changes);
    else return send(changes, '保存成功！');
  }

  // The list is requested at every press. An empty or missing one opens no picker and only shows a
  // hint.
  const openGroups = () =>
    run(async () => {
      const found = await getSelectList();
      if (found?.length) setGroups(found);
      else toast.info('请先到区域后台创建客户组', 1);
    });
  // A located address fills two fields: its detail goes to the address input, all the rest to the
  // area.
  const locate = ({ addressDetail, ...place }: LocatedAddress) => {
    form.setFieldValue('area', place);
    form.setFieldValue('address', addressDetail);
  };

  // Makes an input, or fixed text when the field can't be changed. `row` is spread last and wins
  // over the defaults: the store code's maxLength of 15 replaces 50, and the phone's own rules
  // replace the single rule built here, which is why they repeat the required one.
  const text = (
    title: string,
    name: TextName,
    message: string,
    { isChangeable = isOpen, required = false, ...row }: TextOptions = {},
  ): Row =>
    isChangeable
      ? withTitle<PapersEntries>(
          title,
          { name, text: message, maxLength: 50, rules: [{ required, message }], ...row },
          required,
        )
      : fixedRow(title, papers[name]);
  const ofPlace = { isChangeable: isPlaceOpen, required: true };
  const { salesManName, salesManTel, oldUserMobile, oldStoreName } = papers;
  // Number() lets the source be 1 or '1'.
  const isInvited = Number(papers.userSource) === 1 && Boolean(oldUserMobile);
  // False when no group is chosen. Otherwise it also keeps the groups' row pressable for a
  // salesman who can't change it, so that he can look at them.
  const groupCount = groupIds.length > 0 && (
    <Text>
      已选择 <Text style={styles.count}>{groupIds.length}</Text> 个客户组
    </Text>
  );

  // The order here is the order on the page. Rows that don't apply are spread from an empty list
  // and leave no gap.
  const rows: Row[] = [
    ...(isInvited ? [fixedRow('邀请用户', `${oldUserMobile}(${oldStoreName ?? ''})`)] : []),
    fixedRow('注册号码', papers.registerMobile),
    band('经营信息'),
    text('营业执照号', 'license', '请输入营业执照号', { required: !isTemporary }),
    text('营业执照名称', 'licenseName', '请输入营业执照名称'),
    text('法人代表', 'contact', '请输入法人代表', ofPlace),
    band('店铺信息'),
    text('店铺名称', 'shopName', '请输入店铺名称', { required: true }),
    isPlaceOpen
      ? {
          type: 'component',
          name: 'area',
          component: (
            <AreaRow
              onLocate={locate}
              required
              message={isTemporary ? '请选择省市区街道' : '请选择省市区'}
            />
          ),
        }
      : fixedRow('所在地区', areaText(known.area)),
    text('详细地址', 'address', '请输入店铺地址', { ...ofPlace, ...longText }),
    text('联系电话', 'tel', '请输入联系电话', {
      ...ofPlace,
      keyboardType: 'phone-pad',
      clean: typedPhone,
      rules: [
        { required: true, message: '请输入联系电话' },
        ...(isTemporary ? [] : [{ pattern: PHONE_REG, message: '联系电话格式不正确' }]),
      ],
    }),
    fixedRow('业务员', salesManName ? `(${salesManName})${salesManTel ?? ''}` : salesManTel),
    ...(channelAccess === 'choose'
      ? [
          choiceRow('客户渠道', {
            value: channel?.name,
            placeholder: '请选择客户渠道',
            required: true,
            field: 'channel',
            onPress: () => setChannelOpen(true),
          }),
        ]
      : []),
    ...(channelAccess === 'read' ? [fixedRow('客户渠道', channel?.name)] : []),
    isOpen || groupCount
      ? choiceRow('客户组', {
          value: groupCount,
          placeholder: '请选择客户组',
          onPress: openGroups,
        })
      : fixedRow('客户组', ''),
    ...(hasStoreCodes
      ? [
          text('捷订宝门店编码', 'zupStoreCode', '请输入捷订宝门店编码', {
            maxLength: 15,
            inputStyle: styles.afterLongTitle,
            last: true,
          }),
        ]
      : []),
    ...(isOpen
      ? [
          {
            type: 'component' as const,
            name: 'pictures',
            component: (
              <PaperPictures
                photoTitle="门店照片"
                isLicenceNeeded={needsLicence}
                licenceCount={Math.max(known.licence.length, 1)}
                onLicence={licence.read}
              />
            ),
          },
        ]
      : []),
  ];

  // Goes through the form, so `submit` gets entries and isn't called directly by a button.
  const save = { type: 'danger' as const, onPress: () => form.submit() };
  // All four sets are built and the one for `access` is picked; 'read' gives undefined and so no
  // footer. Refusing sends REFUSAL instead of the entries, so incomplete papers can be refused
  // too.
  const buttons = {
    review: [
      { label: '驳回', onPress: () => ask('是否确认驳回该用户的认证信息', REFUSAL) },
      { label: '审核通过', ...save },
    ],
    edit: [{ label: '保存', ...save }],
    address: [{ label: '保存', ...save }],
    read: undefined,
  }[access];

  return (
    <FormPage
      title="认证资料"
      form={form}
      loading={isBusy || licence.isReading}
      footer={buttons && <BmBtnGroup btns={buttons} />}
    >
      <PackInputForm form={form} packInputArray={rows} onSubmit={submit} />
      {!isOpen && (
        <>
          <PaperPhotos title="营业执照" urls={known.licence} width={330} height={230} />
          <PaperPhotos title="门店照片" urls={known.shopPhoto} width={330} height={230} />
        </>
      )}
      {access === 'read' && papers.authenticationStatus === '1' && (
        <PinRow authId={papers.id} isPinned={Boolean(papers.topAt)} />
      )}
      <CustomerChannelPicker
        visible={isChannelOpen}
        value={channel}
        onClose={() => setChannelOpen(false)}
        onChange={(chosen) => {
          setChannelOpen(false);
          form.setFieldValue('channel', chosen);
        }}
      />
      {groups && (
        <CustomerGroupPicker
          groups={groups}
          value={groupIds}
          onClose={() => setGroups(undefined)}
          onChange={
            isOpen
              ? (ids) => {
                  // Reached only in 'review' and 'edit'. With other access the picker gets no
                  // onChange, and closing it leaves the form as it was.
                  setGroups(undefined);
                  form.setFieldValue('groupIds', ids);
                }
              : undefined
          }
        />
      )}
    </FormPage>
  );
}

const styles = createStyle({
  count: { color: '$primaryColor' },
  afterLongTitle: { marginLeft: 124 },
});
