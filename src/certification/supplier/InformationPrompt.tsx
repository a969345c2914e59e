/*
 * Draws a fixed progress bar of three steps, a notice on why papers are needed, and a promise
 * about how they are kept. It has no state and takes no props: the look of the bar follows from
 * the flags in the list of steps. The second step is the current one, which suits a page where the
 * form is still being filled in.
 */
import { Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';

/**
 * A reached step fills its circle and also the line that leads to it, so the line before the third
 * step stays pale. The key isCurrent is tested by its presence, not its value: leave it out of the
 * other steps, since even false would colour their labels.
 */
const steps = [
  { mark: '✓', label: '注册成功', isReached: true },
  { mark: '2', label: '填写资料', isReached: true, isCurrent: true },
  { mark: '3', label: '完成', isReached: false },
] as const;

/** The steps of a new supplier's registration, and why papers are needed. */
export const InformationPrompt = () => (
  <View style={styles.prompt}>
    <View style={styles.steps}>
      {steps.map(({ mark, label, isReached, ...step }, at) => (
        <View key={label} style={styles.part}>
          {at ? <View style={[styles.line, isReached && styles.filled]} /> : null}
          <View style={styles.step}>
            <View style={[styles.circle, isReached && styles.filled]}>
              <Text style={[styles.mark, isReached && styles.onBlue]}>{mark}</Text>
            </View>
            <Text style={[styles.label, 'isCurrent' in step && styles.current]}>{label}</Text>
          </View>
        </View>
      ))}
    </View>
    <GradientView start="#FFF3E0" end="#FFF9F0" style={styles.notice}>
      <Text style={styles.reason}>
        为保证交易安全、合法合规经营、小禾集商家服务协议要求，请如实选择经营模式，上传证照。如有疑问，可联系小禾集客服。
      </Text>
    </GradientView>
    <Text style={styles.promise}>小禾集承诺：加密保存你的资料信息，绝不外泄</Text>
  </View>
);

/**
 * The line is centred on the circles by numbers: a top margin of 12 plus half its height of 2
 * gives 13, half of the circle's 26. Change them together.
 */
const styles = createStyle({
  prompt: { paddingHorizontal: 12, paddingBottom: 12 },
  steps: { flexDirection: 'row', justifyContent: 'center', marginVertical: 12 },
  part: { flexDirection: 'row' },
  line: { width: 60, height: 2, marginTop: 12, backgroundColor: '#C6DAFB' },
  step: { width: 56, alignItems: 'center' },
  circle: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  filled: { backgroundColor: '$brand_color' },
  mark: { fontSize: 14, color: '$lightGray' },
  onBlue: { color: '$white' },
  label: { marginTop: 6, fontSize: 12, color: '$lightGray' },
  current: { color: '$brand_color' },
  notice: { padding: 12, borderRadius: 8 },
  reason: { fontSize: 12, lineHeight: 18, color: '#8A5A1C' },
  promise: { marginTop: 8, fontSize: 12, color: '$lightGray' },
});
