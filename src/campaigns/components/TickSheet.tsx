import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { CheckMark } from '@/components/form/KitCheckbox';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle, themes } from '@/components/theme';
import { SubmitBar } from './SubmitBar';

type Option = { key: string; name: string };
type Props = {
  title: string;
  /** Missing until they have loaded: `children` are shown instead. */
  options?: readonly Option[];
  /** Keys of those that are ticked at first. */
  ticked: readonly string[];
  /** Only one option can be ticked. */
  isSingle?: boolean;
  /** Called with the ticked keys, in the order of the options. */
  onConfirm: (keys: string[]) => unknown;
  children?: React.ReactNode;
};

/** Lets people tick some options: the content of `showBottom`, with its scrolling off. */
export function TickSheet({ title, options, ticked, isSingle, onConfirm, children }: Props) {
  const { hide } = useModal();
  const [keys, setKeys] = useState(ticked);
  function tick(key: string) {
    if (isSingle) setKeys([key]);
    else setKeys(keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key]);
  }
  return (
    <View style={styles.sheet}>
      <SheetHead title={title} onClose={hide} />
      <ScrollView style={styles.list}>
        {options?.map(({ key, name }) => {
          const isTicked = keys.includes(key);
          return (
            <Pressable
              key={key}
              accessibilityRole={isSingle ? 'radio' : 'checkbox'}
              aria-checked={isTicked}
              onPress={() => tick(key)}
              style={styles.option}
            >
              <CheckMark checked={isTicked} color={themes.$brand_color} />
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            </Pressable>
          );
        })}
        {children}
      </ScrollView>
      <SubmitBar
        title="确定"
        onPress={() => {
          hide();
          if (options) onConfirm(options.flatMap(({ key }) => (keys.includes(key) ? key : [])));
        }}
      />
    </View>
  );
}

const styles = createStyle({
  sheet: {
    height: 400,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  list: { flex: 1 },
  option: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    paddingHorizontal: 16,
  },
  name: { flex: 1, fontSize: 15, lineHeight: 21, color: '$darkGray' },
});
