/*
 * Puts a few building blocks on one page to be tried by hand: styled texts, a dialog, a picture
 * and a button that leads on to Test2. Its only state is the colour of the second text.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { bannerBrand } from '@/domain/introductions/guestPictures';
import { NavigationService } from '@/kernel/navigation';

/** Tries texts, a question and a picture. */
export default function Test1() {
  // Picks both the wording and the style of the second bar: false gives 红色文本 in red at size 20,
  // true gives 蓝色文本 in blue at size 30.
  const [isBlue, setBlue] = useState(false);
  // The question in the header has an empty callback, so a yes changes nothing on this page.
  return (
    <SafePage>
      <Header
        title="Test1"
        rightContent={
          <Pressable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => showConfirmDialog('', '确定清空数据？', () => {})}
          >
            <Text>清空</Text>
          </Pressable>
        }
      />
      <Text style={[styles.bar, styles.red]}>这是一个文本栏</Text>
      <Text style={[styles.bar, isBlue ? styles.blue : styles.larger]}>
        {isBlue ? '蓝色文本' : '红色文本'}
      </Text>
      <Pressable accessibilityRole="button" style={styles.button} onPress={() => setBlue(!isBlue)}>
        <Text style={styles.buttonText}>切换文本颜色</Text>
      </Pressable>
      <SafeImage source={{ uri: bannerBrand }} style={styles.picture} />
      <GradientButton text="到 Test2 浪去" onPress={() => NavigationService.navigate('Test2')} />
    </SafePage>
  );
}

/**
 * An equal `height` and `lineHeight` of 40 centre a single line in the bar, and leave room for the
 * largest text, at 30.
 */
const styles = createStyle({
  bar: { height: 40, lineHeight: 40, backgroundColor: '#EEEEEE' },
  red: { fontSize: 18, color: 'red' },
  larger: { fontSize: 20, color: 'red' },
  blue: { fontSize: 30, color: 'blue' },
  button: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#3540f9',
  },
  buttonText: { fontSize: 24, color: '$white' },
  picture: { width: 300, height: 100, marginTop: 12, alignSelf: 'center' },
});
