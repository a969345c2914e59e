/*
 * Describes the goods form as data: two fixed lists of fields and a function that makes a field
 * for an attribute of the category. Each entry names the form value it fills; for the brand and
 * the pictures, the node inside must carry the same name as the entry. The three price fields are
 * built from short rows of name, label and whether they are required, so only the first two get a
 * rule.
 */
import type { FormConfigItem } from '@/components/form/dataForm/InputField';
import { UploadImg } from '@/components/upload/UploadImg';
import { BrandSelector } from '../components/BrandSelector';
import type { CategoryAttribute } from '../goodsApi';
import { attributeKey } from './goodsForm';

/**
 * Shared by the required fields that need no message of their own.
 */
const rules = [{ required: true }];

/** The fields that describe the goods. */
export const formConfig: readonly FormConfigItem[] = [
  {
    type: 'Input',
    name: 'name',
    label: '商品名称',
    topLabel: true,
    required: true,
    placeholder: '请输入商品名称',
    maxLength: 255,
    rules: [{ required: true, message: '请输入商品名称(255个字以内)' }],
  },
  {
    type: 'WrapInput',
    name: 'brandName',
    label: '品牌',
    leftLabel: true,
    required: true,
    placeholder: '请输入品牌',
    rules,
    node: <BrandSelector name="brandName" />,
  },
  {
    type: 'Input',
    name: 'unit',
    label: '计量单位',
    placeholder: '请输入计量单位，默认为pcs',
  },
  {
    type: 'WrapInput',
    name: 'images',
    label: '商品图片',
    topLabel: true,
    required: true,
    lablelInfoTxt: '建议上传800x800像素或宽高比为1:1的正方形图片',
    rules,
    node: (
      <UploadImg
        name="images"
        accept={['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic']}
        limit={2}
        total={9}
      />
    ),
  },
];

/** The fields for selling the goods: bar code and prices. */
export const marketConfig: readonly FormConfigItem[] = [
  {
    type: 'Input',
    name: 'barcode',
    label: '条形码',
    required: true,
    keyboardType: 'number-pad',
    placeholder: '请输入条形码',
    rules,
  },
  ...(
    [
      ['defaultBasePrice', '底价', true],
      ['defaultPrice', '售价', true],
      ['defaultOriginalPrice', '建议零售价', false],
    ] as const
  ).map(
    ([name, label, required]): FormConfigItem => ({
      type: 'Input',
      name,
      label,
      required,
      keyboardType: 'numeric',
      placeholder: `请输入${label}`,
      rules: required ? rules : undefined,
    }),
  ),
  {
    type: 'Input',
    name: 'originalPriceUnit',
    label: '建议零售价单位',
    placeholder: '请输入建议零售价单位',
  },
];

/**
 * Compared with the attribute's `group` as text, so it has to match the platform's wording
 * exactly.
 */
const BASIC = '基本属性';

/** The field for an attribute of the category. All but the basic ones can be removed. */
export function attributeField(
  attribute: CategoryAttribute,
  onDelete: () => unknown,
): FormConfigItem {
  // The attribute's own `required` isn't read: a field made here must be filled in as long as it
  // is on the form.
  const { name: label, group, customizable, attrVals } = attribute;
  const common = {
    name: attributeKey(attribute),
    label,
    required: true,
    rules,
    deleteBtn: group !== BASIC,
    onDelete,
  };
  // Free text wins even if the attribute also comes with values to choose from.
  if (customizable) return { ...common, type: 'Input', placeholder: `请输入${label}` };
  // Each value is its own label: 红 becomes an option with label 红 and value 红. If the values are
  // null or missing, the choice is empty.
  return {
    ...common,
    type: 'Select',
    placeholder: `请选择${label}`,
    data: (attrVals ?? []).map((value) => ({ label: value, value })),
  };
}
