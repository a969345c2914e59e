/*
 * Lays out the fields of a brand's application: the brand name, a box of categories to tick, and
 * the remaining rows from a table. The values and the marks belong to the parent; the form itself
 * remembers only which field has the focus. Every edit goes up as a complete new set of fields,
 * and the marks follow the focus, so a mistake is pointed out on leaving a field and not while it
 * is being typed.
 */
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { View } from 'react-native';
import { boxStyles } from '@/components/form/dataForm/FormTextInput';
import { InputWrap } from '@/components/form/dataForm/InputWrap';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import type { TextInputFieldProps } from '@/components/form/TextInputField';
import { createStyle, themes } from '@/components/theme';
import { typedMobile } from '@/domain/session/typedText';
import {
  type BrandFields,
  brandChecks,
  CATEGORIES,
  categoriesIn,
  isWrong,
  toggleCategory,
} from '../lib/brandApplication';
import { useNextKey } from '../lib/useNextKey';
import { BoxedField, boxedStyles } from './BoxedField';

type Name = keyof BrandFields;

/**
 * The parent has to keep what onChange and onMark report and pass it back, or typed text and marks
 * won't show. placeOf gives each field a layout handler, through which the parent learns where the
 * field is.
 */
type Props = {
  fields: BrandFields;
  /** The fields that are marked for correction. */
  marked: readonly Name[];
  onChange: (fields: BrandFields) => void;
  onMark: (name: Name, isMarked: boolean) => void;
  placeOf: (name: Name) => (event: LayoutChangeEvent) => void;
};

/**
 * Drawn in this order below the categories. The value is left out of the type because bind()
 * supplies it from the fields.
 */
const rows: ({ name: Name; label: string } & Omit<TextInputFieldProps, 'value'>)[] = [
  { name: 'username', label: '您的称呼', placeholder: '请输入您的称呼', autoComplete: 'name' },
  {
    name: 'mobile',
    label: '手机号码',
    placeholder: '请输入您的手机号码',
    keyboardType: 'number-pad',
    autoComplete: 'tel',
  },
  { name: 'companyName', label: '公司名称', placeholder: '请输入公司名称' },
];

/**
 * Built once outside the component, so the hook gets the same array at every render.
 */
const inRow = rows.map(({ name }) => name);

/**
 * Only the mobile number is cleaned while typing; other text is kept as it comes.
 */
const clean = (name: Name, text: string) => (name === 'mobile' ? typedMobile(text) : text);

/** The form with which a brand applies. */
export function BrandJoinForm({ fields, marked, onChange, onMark, placeOf }: Props) {
  const [focused, setFocused] = useState<Name>();
  const nextKey = useNextKey(inRow);
  // A wrong value alone shows nothing; its note appears only once the field is marked.
  const problemOf = (name: Name) => (marked.includes(name) ? brandChecks[name].note : undefined);

  // Collects what the text fields share. The tick needs a valid value and no focus, so it doesn't
  // appear in the middle of typing, and the button that clears the text stays available meanwhile.
  const bind = (name: Name) => ({
    ...nextKey(name),
    required: true,
    maxLength: 20,
    value: fields[name],
    problem: problemOf(name),
    isAccepted: focused !== name && !isWrong(fields, name),
    placeholderTextColor: marked.includes(name) ? themes.$failColor : undefined,
    onLayout: placeOf(name),
    onChange(text: string) {
      onChange({ ...fields, [name]: clean(name, text) });
      onMark(name, false);
    },
    onFocus() {
      setFocused(name);
      onMark(name, false);
    },
    // The value is checked on leaving, even if nothing was typed, so passing through an empty
    // required field can mark it.
    onBlur() {
      setFocused(undefined);
      onMark(name, isWrong(fields, name));
    },
  });

  return (
    <>
      <BoxedField
        {...bind('brandName')}
        label="您的品牌名称"
        lablelInfoTxt="（可填写多个品牌名称）"
        placeholder="请输入您的品牌名称"
      />
      <InputWrap
        label="品类"
        lablelInfoTxt="（可勾选多个所涉及的品类）"
        required
        problem={problemOf('category')}
        onLayout={placeOf('category')}
        labelStyle={boxedStyles.label}
        style={boxedStyles.block}
        node={
          <View style={[boxStyles.box, styles.categories]}>
            {CATEGORIES.map((name) => (
              <KitCheckbox
                key={name}
                checked={categoriesIn(fields.category).includes(name)}
                onChange={() => {
                  // A checkbox has no blur here, so a tick only removes the mark; setting one for
                  // the categories is left to the parent.
                  onChange({ ...fields, category: toggleCategory(fields.category, name) });
                  onMark('category', false);
                }}
                style={styles.category}
              >
                {name}
              </KitCheckbox>
            ))}
          </View>
        }
      />
      {rows.map(({ name, ...row }) => (
        <BoxedField key={name} {...bind(name)} {...row} />
      ))}
    </>
  );
}

const styles = createStyle({
  categories: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: 10, paddingVertical: 4 },
  category: { width: '33.33%', height: 44 },
});
