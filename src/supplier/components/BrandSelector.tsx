/*
 * Shows the chosen brand as a form field and opens a modal with a searchable list. The field reads
 * and writes the form value under the given name, so the choice needs no state of its own. Inside
 * the list, the typed text and the word searched for are kept apart: typing changes the first, and
 * submitting, clearing or closing the keyboard moves it to the second, which loads the brands.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, Text } from 'react-native';
import { useFormValue } from '@/components/form/dataForm/useFormValue';
import { SearchField } from '@/components/form/SearchField';
import { Icon } from '@/components/icons/Icon';
import { CommonModal } from '@/components/overlay/CommonModal';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle, themes } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { getBrands } from '../goodsApi';

/** Lets a supplier choose one of the platform's brands. */
export function BrandSelector({ name }: { name: string }) {
  // The form holds the name of the brand, not its id, so the same string serves as value and as
  // label.
  const [value, write] = useFormValue<string>(name);
  const [isOpen, setOpen] = useState(false);
  // Choosing closes the modal at once; there is no separate step to confirm.
  function choose(brand: string) {
    write(brand);
    setOpen(false);
  }
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`品牌 ${value || '请选择品牌'}`}
        onPress={() => {
          // A keyboard left open by another field of the form would otherwise cover part of the
          // list.
          Keyboard.dismiss();
          setOpen(true);
        }}
        style={styles.field}
      >
        <Text numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
          {value || '请选择品牌'}
        </Text>
        <Icon type="item-right-go-arrow" size={12} color={themes.$inkFaint} />
      </Pressable>
      <CommonModal noTab title="品牌" visible={isOpen} onClose={() => setOpen(false)}>
        <BrandList value={value} onChange={choose} />
      </CommonModal>
    </>
  );
}

type ListProps = { value?: string; onChange: (brand: string) => void };

function BrandList({ value, onChange }: ListProps) {
  // A ref, since typing should neither render the list again nor send a request for each letter.
  // The keyboard listener also needs it to read the newest text.
  const typed = useRef('');
  const [word, setWord] = useState('');
  // Loads again when word changes. An empty word is passed as undefined, which asks for brands
  // without a search term.
  const brands = useRecord(() => getBrands(word || undefined), [word], { keepValue: true });
  // Trimming keeps equal searches equal: after \"abc\", submitting \"abc \" sets the same word,
  // and React sees no change, so nothing is loaded again.
  const search = (text: string) => setWord(text.trim());

  // Subscribes once for the life of the list. The empty dependencies do no harm, because the
  // callback reads the ref and calls a state setter, both of which stay the same between renders.
  useEffect(() => {
    // Searches when the keyboard closes, which a tap on a brand doesn't do: the rows stay under the finger.
    const hiding = Keyboard.addListener('keyboardDidHide', () => search(typed.current));
    // Without this, each opening of the list could leave a listener behind that searches for a
    // list no longer on screen.
    return () => hiding.remove();
  }, []);

  return (
    <>
      <SearchField
        placeholder="请输入品牌"
        onChange={(text) => {
          typed.current = text;
        }}
        onSubmit={search}
        onClear={() => search('')}
        style={styles.search}
      />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        <RecordPlace record={brands}>
          {(found) =>
            found.map((brand) => {
              // Compared by name, as that is what the form keeps. A value that isn't among the
              // found brands simply leaves all rows unmarked.
              const isChosen = brand.name === value;
              return (
                <Pressable
                  key={brand.id}
                  accessibilityRole="radio"
                  aria-checked={isChosen}
                  onPress={() => onChange(brand.name)}
                  style={({ pressed }) => [styles.brand, pressed && styles.pressed]}
                >
                  <Text style={[styles.name, isChosen && styles.chosen]}>{brand.name}</Text>
                  {isChosen ? (
                    <Icon type="item-right-select" size={16} color={themes.$brand_color} />
                  ) : null}
                </Pressable>
              );
            })
          }
        </RecordPlace>
      </ScrollView>
    </>
  );
}

const styles = createStyle({
  field: { height: 50, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  placeholder: { color: '$color_text_placeholder' },
  search: { margin: 12, backgroundColor: '$white' },
  list: { flex: 1, backgroundColor: '$white' },
  brand: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1, fontSize: 15, lineHeight: 21, color: '$ink' },
  chosen: { color: '$brand_color' },
});
