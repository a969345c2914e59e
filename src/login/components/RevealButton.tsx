import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

type Props = {
  isHidden: boolean;
  onChange: (isHidden: boolean) => void;
  /** The icon of an eye, open or closed. */
  children: ReactNode;
};

/** Shows the characters of a password, and hides them again. */
export function RevealButton({ isHidden, onChange, children }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
      hitSlop={12}
      onPress={() => onChange(!isHidden)}
    >
      {children}
    </Pressable>
  );
}
