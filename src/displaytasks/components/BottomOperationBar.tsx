/*
 * Splits a task's actions into two groups in one row: small picture buttons on the left, then the
 * wide buttons that buttonsOf chooses from status, card type and goods. Both groups send their
 * action with the task to onAction, so the caller decides what a press does.
 */
import { Pressable, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { DisplayTaskDetail } from '../api';
import { buttonsOf } from '../lib/taskButtons';
import type { HandleButton } from '../lib/useOperationGroup';
import { recordsPicture, servicePicture } from '../pictures';
import { TAB_KEYS } from '../taskStatus';

/**
 * Has to name the same actions as the list given to buttonsOf below, or a button would appear
 * twice or vanish. A task with the status RECEIVE gets neither, which fits its list in
 * taskButtons. `as const` keeps the action names as literal types instead of plain strings.
 */
const ASIDE = [
  { name: '客服', action: 'CONTACT_SUPPORT', picture: servicePicture },
  { name: '记录', action: 'CHECK_IN_RECORD', picture: recordsPicture },
] as const;

type Props = { task: DisplayTaskDetail; onAction: HandleButton };

/** The buttons at the bottom of a task's page. */
export const BottomOperationBar = ({ task, onAction }: Props) => (
  <View style={styles.bar}>
    {task.taskStatus === TAB_KEYS.RECEIVE
      ? null
      : ASIDE.map(({ name, action, picture }) => (
          <Pressable
            key={action}
            accessibilityRole="button"
            onPress={() => onAction(action, task)}
            style={({ pressed }) => [styles.aside, pressed && styles.pressed]}
          >
            <CachedImage source={picture} style={styles.picture} />
            <Text style={styles.name}>{name}</Text>
          </Pressable>
        ))}
    {buttonsOf(task, ['CONTACT_SUPPORT', 'CHECK_IN_RECORD']).map(
      ({ label, action, isMain, isOff }) => (
        <KitButton
          key={action}
          type={isMain ? 'primary' : 'default'}
          disabled={isOff}
          style={styles.button}
          textStyle={styles.label}
          onPress={() => onAction(action, task)}
        >
          {label}
        </KitButton>
      ),
    )}
  </View>
);

/**
 * Each wide button has flex: 1, so those that buttonsOf leaves share the width beside the pictures
 * equally.
 */
const styles = createStyle({
  bar: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  aside: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  picture: { width: 24, height: 24 },
  name: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  button: { flex: 1, height: 40, paddingHorizontal: 8, borderRadius: 20 },
  label: { fontSize: 15 },
});
