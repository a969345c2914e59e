/*
 * Draws one invoice title as a card and also names titles for other components. Two codes,
 * `invoiceKind` and `invoiceType`, decide the heading, the lines below it and the text from
 * `nameOf`, so all three agree. The card keeps no state and passes taps to its parent's handlers.
 */
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { INVOICE_KIND, INVOICE_TYPE } from '@/domain/order/orderCodes';
import type { InvoiceTitle } from '../invoiceApi';

type Props = {
  data: InvoiceTitle;
  /** The order can't have such an invoice. */
  isOff: boolean;
  /**
   * Without it the body can't be pressed. `isOff` only greys the texts, so the parent must also
   * leave this out for a title that can't be used.
   */
  handleCheck?: () => unknown;
  handleSetDefault: () => unknown;
  /**
   * Can't be reached for the default title, which has no delete button.
   */
  handleDelete: () => unknown;
};

export function InvoiceCard({ data, isOff, handleCheck, ...actions }: Props) {
  const { isDefault } = data;
  // Stands last in the style lists, because `kind` and `line` set a colour of their own that it
  // has to override.
  const off = isOff && styles.off;
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole={handleCheck ? 'button' : undefined}
        disabled={!handleCheck}
        onPress={() => handleCheck?.()}
        style={({ pressed }) => [styles.body, pressed && styles.pressed]}
      >
        <Text style={[styles.kind, off]}>{kindOf(data)}</Text>
        {linesOf(data).map(([label, value]) => (
          <Text key={label} style={[styles.line, off]}>
            {label}：{value}
          </Text>
        ))}
      </Pressable>
      <View style={styles.footer}>
        <KitCheckbox checked={isDefault} onChange={() => isDefault || actions.handleSetDefault()}>
          {isDefault ? '默认' : '设为默认'}
        </KitCheckbox>
        {isDefault ? null : (
          <Pressable
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => actions.handleDelete()}
            style={styles.delete}
          >
            <Icon type="ic-zorva-delete" size={16} color={themes.$gray} />
            <Text style={styles.deleteText}>删除</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * Both codes must match: an electronic title of another type is a company's.
 */
const isPersonal = ({ invoiceKind, invoiceType }: InvoiceTitle) =>
  invoiceKind === INVOICE_KIND.electronic && invoiceType === INVOICE_TYPE.person;

/** Names a title with its kind: a company may have one title of each kind. */
export const nameOf = (title: InvoiceTitle) =>
  isPersonal(title) ? kindOf(title) : `${title.title}（${kindOf(title)}）`;

/**
 * Whatever is neither VAT nor personal gets the last name, an unknown kind included.
 */
function kindOf(title: InvoiceTitle) {
  if (title.invoiceKind === INVOICE_KIND.vat) return '增值税专用发票';
  return isPersonal(title) ? '个人电子发票' : '电子普通发票';
}

/**
 * The labels serve as keys in the card, so they must stay distinct. A personal title has no lines,
 * as its heading says enough.
 */
function linesOf(data: InvoiceTitle): [label: string, value: string | undefined][] {
  if (isPersonal(data)) return [];
  const { title, taxpayerCode, regAddress, regPhone, regBankName, regBankAccount } = data;
  const company: [string, string | undefined][] = [
    ['公司抬头', title],
    ['纳税人识别码', taxpayerCode],
  ];
  const ofVAT: [string, string | undefined][] = [
    ['注册地址', regAddress],
    ['注册电话', regPhone],
    ['开户银行', regBankName],
    ['银行账号', regBankAccount],
  ];
  // Company lines without a value are dropped, but the four VAT lines stay even when empty, which
  // shows what is lacking. With a name and no taxpayer code, an electronic company title has 1
  // line and a VAT title 1 + 4 = 5.
  return [
    ...company.filter(([, value]) => value),
    ...(data.invoiceKind === INVOICE_KIND.vat ? ofVAT : []),
  ];
}

const styles = createStyle({
  card: { marginTop: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: '$white' },
  body: { paddingVertical: 14 },
  pressed: { opacity: 0.6 },
  kind: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$textColor' },
  line: { marginTop: 6, fontSize: 14, lineHeight: 20, color: '$gray' },
  off: { color: '$color_text_disabled' },
  footer: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: '$colorBorder',
  },
  delete: { flexDirection: 'row', alignItems: 'center' },
  deleteText: { marginLeft: 4, fontSize: 14, color: '$gray' },
});
