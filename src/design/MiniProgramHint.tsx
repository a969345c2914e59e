/*
 * Draws a panel with a fixed text and one button, which closes the modal through `hide` from
 * `useModal`. The caller can change nothing but the button's label.
 */
import { Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';

/** Tells people in a browser, which can't open mini programs, where to find this one. */
export function MiniProgramHint({ centerText = '确定' }: { centerText?: string }) {
  const { hide } = useModal();
  return (
    <View style={styles.panel}>
      <Text style={styles.title}>温馨提示</Text>
      <Text style={styles.text}>
        由于H5暂不支持小程序跳转，请在微信搜索<Text style={styles.brand}>“小禾集”</Text>
        小程序进行操作
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={hide}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{centerText}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The panel is 320 wide, or as wide as its parent where that is narrower. Up to the minimum height
 * of 190, `flexGrow` gives the spare room to the text, which keeps the button at the bottom edge
 * however short the text is.
 */
const styles = createStyle({
  panel: {
    width: 320,
    maxWidth: '100%',
    minHeight: 190,
    padding: 20,
    rowGap: 16,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  title: { fontSize: 17, fontWeight: '700', textAlign: 'center', color: '$ink' },
  text: { flexGrow: 1, fontSize: 15, lineHeight: 24, textAlign: 'center', color: '$inkSoft' },
  brand: { fontWeight: '700' },
  button: {
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E8343D',
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontSize: 16, color: '$white' },
});
