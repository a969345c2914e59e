/*
 * Collects the details of surplus goods and sends them, as a new listing or as a change to one
 * that has an id. The button leads to `publish`, which insists on a name, and on through the form
 * to `submit`. There the texts are checked for words the platform refuses, a draft is made and
 * sent, and only then are the listeners and the caller told. For a new listing the contact is
 * looked up in the background, and it gives way to what the user types.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, Text, type TextInput, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { AppForm } from '@/components/form/AppForm';
import { Field, useForm, useFormState } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { TextInputField } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import { Chip, ChipRow } from '@/domain/buying/SkuChips';
import { queryByAuthid } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { typedMobile } from '@/domain/session/typedText';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { quietly } from '@/kernel/request';
import { save, useCreate } from '@/kernel/sending';
import {
  createExchange,
  type ExchangeListing,
  getExchangeGoodsList,
  updateExchangeGoodsInfo,
} from '../api';
import { PUBLISH_SUCCEED, SHELF_LIVES } from '../constants';
import { draftOf, type ListingValues, typedPrice, valuesOf } from '../lib/listingForm';
import { useWordCheck } from '../lib/useWordCheck';
import { FormRow } from './FormRow';
import { UnitPickerSheet } from './UnitPickerSheet';

/**
 * Limits the input and is also the total in the count below it; the height of the name field is
 * made for this length.
 */
const LONGEST_NAME = 40;
const QUANTITIES = { min: 1, max: 999, step: 1 };
/**
 * Rules for a field whose value is picked, not typed: it only has to be there.
 */
const needed = (message: string) => [{ required: true, message }];

type Props = {
  /** The listing to edit; an empty record makes a new one. */
  listing: Partial<ExchangeListing>;
  /**
   * Called after the platform has taken the listing, not when the button is pressed.
   */
  onSaved: () => unknown;
};

/** The form for goods that a shop offers to others. */
export function ListingForm({ listing, onSaved }: Props) {
  const [form] = useForm<ListingValues>(valuesOf(listing));
  const { isSending } = useFormState(form);
  const { check, findRefused, wordIn } = useWordCheck();
  // Colours the border of the name field. It is set when the name is left blank or has a refused
  // word, and taken back as soon as the user types.
  const [isNameMarked, markName] = useState(false);
  const [isPicking, setPicking] = useState(false);
  const nameField = useRef<TextInput>(null);
  const contactField = useRef<TextInput>(null);
  // Decides between creating and updating throughout the form; an id of 0 would count as new too.
  const isNew = !listing.id;

  // An existing listing keeps the contact it was saved with. If the lookup for a new one fails,
  // the fields stay as they are and the user fills them in, so the error needs no message.
  useEffect(() => {
    if (isNew) fillContact(form).catch(() => {});
  }, [form, isNew]);

  // The hook has to run on each render, whether or not the listing is new, so only its first
  // argument varies: for a new listing it loads the first page of the shop's own goods, tab 2.
  // When editing there is nothing to load, as `submit` then goes through `save`. The second
  // argument opens that same tab.
  const create = useCreate(
    isNew ? async () => (await getExchangeGoodsList(2, 1)).data : undefined,
    () => NavigationService.push('ExchangeGoods', { tab: 2 }),
  );

  // The steps depend on their order: nothing is sent before the words are checked, and a call that
  // rejects ends the function, so that neither the event nor `onSaved` reports a listing that was
  // not saved.
  async function submit(values: ListingValues) {
    const refused = await findRefused(values, 'goodsName', 'contactPerson');
    // The answer is the name of a field. For the goods' name the border is marked as well, since
    // the field may be out of sight while the toast shows.
    if (refused === 'goodsName') {
      markName(true);
      return void toast.info('平台不允许发布含有敏感词信息的内容，请修改');
    }
    // Whatever is not the goods' name is taken for the contact. Another field added to the
    // `findRefused` call would need its own branch, or the focus would land in the wrong place.
    if (refused) {
      // Only the line below the field says what is wrong, so the field is brought into sight.
      contactField.current?.focus();
      return;
    }
    // The listing goes in beside the values because a draft also has an id and a status, for which
    // there is no field here.
    const draft = draftOf(values, listing);
    // A change is saved under a key with the listing's id, so changes to two listings never share
    // one.
    if (isNew) await create(draft, () => createExchange(draft));
    else await save(`listing ${listing.id}`, () => updateExchangeGoodsInfo(draft));
    // Sent before `onSaved`, so the listeners hear of it whatever the caller does next, such as
    // leaving the page.
    deviceEvents.emit(PUBLISH_SUCCEED);
    onSaved();
  }

  // The name has no `rules` on its field, so this is where a missing one is stopped. A name of '
  // ' trims to '' and counts as missing: the field is marked and focused, and the form is not
  // submitted.
  const publish = () => {
    if (form.getFieldValue('goodsName')?.trim()) return form.submit();
    markName(true);
    // Focus also scrolls the field back into sight.
    nameField.current?.focus();
  };

  return (
    <>
      <KeyboardScroll contentStyle={styles.content}>
        <AppForm form={form} onSubmit={submit}>
          <View style={styles.card}>
            <Field name="goodsName">
              {({ value = '', onChange }) => (
                <FormRow
                  isBlock
                  required
                  label="货品名称"
                  hint="按“品牌名称+货品名称+规格”填写，如“康师傅冰红茶500ml”"
                  word={wordIn('goodsName', value)}
                >
                  <View style={[styles.box, isNameMarked && styles.marked]}>
                    <TextInputField
                      ref={nameField}
                      multiline
                      accessibilityLabel="货品名称"
                      placeholder="请填写"
                      maxLength={LONGEST_NAME}
                      value={value}
                      onChange={(text) => {
                        // The field has several lines only so that a long name can wrap. Line
                        // breaks are taken out, also from pasted text: 'a\nb' becomes 'ab'.
                        onChange(text.replace(/\n/g, ''));
                        // Goes with any typing, even of blanks; leaving the field blank brings the
                        // mark back.
                        markName(false);
                      }}
                      onBlur={() => {
                        // Only a name with some text is worth asking the platform about. A failed
                        // check is passed over, because `submit` looks at the name again before
                        // anything is sent.
                        if (value.trim()) quietly(() => check('goodsName', value)).catch(() => {});
                        else markName(true);
                      }}
                      style={styles.name}
                    />
                    <Text style={styles.count}>
                      {value.length}/{LONGEST_NAME}
                    </Text>
                  </View>
                </FormRow>
              )}
            </Field>
            <Field name="unit" isFleeting rules={needed('请选择单位')}>
              {({ value, onChange }) => (
                <FormRow required label="单位">
                  <Pressable
                    accessibilityRole="button"
                    accessibilityLabel={`单位 ${value || '请选择'}`}
                    hitSlop={12}
                    onPress={() => setPicking(true)}
                    style={styles.choice}
                  >
                    <Text style={[styles.text, !value && styles.placeholder]}>
                      {value || '请选择'}
                    </Text>
                    <Icon type="ic-zorva-right" size={14} color={themes.$inkFaint} />
                  </Pressable>
                  <UnitPickerSheet
                    visible={isPicking}
                    unit={value}
                    onClose={() => setPicking(false)}
                    onConfirm={(unit) => {
                      // `isPicking` is what keeps the sheet visible, so it must be reset on a
                      // choice as well as on closing.
                      setPicking(false);
                      onChange(unit);
                    }}
                  />
                </FormRow>
              )}
            </Field>
            <Field name="quantity">
              {({ value, onChange }) => (
                <FormRow required label="数量">
                  <QuantityStepper
                    quantity={value}
                    rules={QUANTITIES}
                    onRefuse={null}
                    onChange={onChange}
                  />
                </FormRow>
              )}
            </Field>
            <Field isFleeting name="residueValidPeriod" rules={needed('请选择剩余效期')}>
              {({ value, onChange }) => (
                <FormRow isBlock required last label="剩余效期">
                  <View accessibilityRole="radiogroup" accessibilityLabel="剩余效期">
                    <ChipRow>
                      {SHELF_LIVES.map((life) => (
                        <Chip
                          key={life}
                          text={life}
                          isChosen={life === value}
                          onPress={() => onChange(life)}
                        />
                      ))}
                    </ChipRow>
                  </View>
                </FormRow>
              )}
            </Field>
          </View>
          <View style={styles.card}>
            <Field name="price">
              {({ value, onChange }) => (
                <FormRow label="出货价" hint="(填写合适的总价可更快成交)">
                  <View style={styles.choice}>
                    <Text style={styles.text}>¥</Text>
                    <TextInputField
                      accessibilityLabel="出货价"
                      keyboardType="decimal-pad"
                      value={value}
                      onChange={(text) => onChange(typedPrice(text, value))}
                      style={[styles.box, styles.price]}
                    />
                  </View>
                </FormRow>
              )}
            </Field>
            <Field name="contactPerson">
              {({ value, onChange }) => (
                <FormRow label="联系人" word={wordIn('contactPerson', value)}>
                  <TextInputField
                    ref={contactField}
                    accessibilityLabel="联系人"
                    placeholder="请输入"
                    autoComplete="name"
                    value={value}
                    onChange={onChange}
                    style={styles.input}
                  />
                </FormRow>
              )}
            </Field>
            <Field
              name="contactWay"
              rules={[
                { required: true, message: '请输入正确手机号' },
                { pattern: /^\d{11}$/, message: '请输入正确手机号' },
              ]}
            >
              {({ value, onChange }) => (
                <FormRow required label="联系方式">
                  <TextInputField
                    accessibilityLabel="联系方式"
                    placeholder="请输入"
                    keyboardType="number-pad"
                    autoComplete="tel"
                    value={value}
                    onChange={(text) => onChange(typedMobile(text))}
                    style={styles.input}
                  />
                </FormRow>
              )}
            </Field>
            <Field name="remark">
              {({ value, onChange }) => (
                <FormRow isBlock last label="备注" word={wordIn('remark', value)}>
                  <TextInputField
                    multiline
                    accessibilityLabel="备注"
                    placeholder="介绍一下这批货品及货品所在的地址，有助于匹配更适合的买家"
                    value={value}
                    onChange={onChange}
                    onBlur={() => quietly(() => check('remark', value)).catch(() => {})}
                    style={[styles.box, styles.remark]}
                  />
                </FormRow>
              )}
            </Field>
          </View>
        </AppForm>
      </KeyboardScroll>
      <View style={styles.bottom}>
        <PrimaryButton title="发布" onPress={publish} />
      </View>
      <LoadingOverlay loading={isSending} />
    </>
  );
}

/** Fills in the contact from the shop's papers, unless the user has typed one meanwhile. */
async function fillContact(form: FormInstance<ListingValues>) {
  // The account's id comes from the stored operator details; without one there are no papers to
  // look up, and the form stays as it is.
  const { authId } = await readOperatorInfo();
  if (!authId) return;
  // May reject; the effect that called this function catches it.
  const { contact, tel } = await quietly(() => queryByAuthid(authId));
  // Read after the wait, so that what was typed during the request counts. Only undefined means
  // untouched: an emptied field holds '' and is not filled again. Name and number are tested
  // apart, so typing one still lets the other be filled in.
  if (form.getFieldValue('contactPerson') === undefined) form.fillIn({ contactPerson: contact });
  // The number passes through `typedMobile` just as typed text does, so both ways into the field
  // give the same form. A missing number is treated as an empty one.
  if (form.getFieldValue('contactWay') === undefined)
    form.fillIn({ contactWay: typedMobile(tel ?? '') });
}

/**
 * The transparent border of `box` holds the place of the coloured one: `marked` changes only the
 * colour, and the text doesn't shift. The height of `name` is its top padding and three lines, 8 +
 * 3 × 22 = 74, and has to follow a change of either.
 */
const styles = createStyle({
  content: { paddingBottom: 16 },
  card: { ...whiteCard, paddingHorizontal: 16 },
  box: { borderWidth: 1, borderColor: 'transparent', borderRadius: 8, backgroundColor: '$fill' },
  marked: { borderColor: '$primaryColor' },
  // Three lines, for the longest name.
  name: {
    height: 74,
    paddingTop: 8,
    paddingHorizontal: 12,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: 'top',
  },
  count: {
    paddingRight: 12,
    paddingBottom: 6,
    fontSize: 12,
    textAlign: 'right',
    color: '$inkFaint',
  },
  choice: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  text: { fontSize: 16, lineHeight: 22, color: '$ink' },
  placeholder: { color: '$color_text_secondary' },
  price: { width: 110, height: 36, paddingHorizontal: 10, fontSize: 16 },
  input: { flex: 1, height: 32, fontSize: 16, textAlign: 'right' },
  remark: {
    height: 92,
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 15,
    lineHeight: 21,
    textAlignVertical: 'top',
  },
  bottom: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: '$white' },
});
