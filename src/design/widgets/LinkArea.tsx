import type { ReactNode } from 'react';
import { Pressable, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { openDesignLink } from '../openDesignLink';

type Props = {
  link?: string;
  /** Called by a tap if the link is none that `openDesignLink` opens. */
  onPress: () => unknown;
  /** For people who can't see the picture. */
  label: string;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A part of a designed page that can be tapped. */
export function LinkArea({ link, onPress, label, activeOpacity = 0.85, style, children }: Props) {
  const modal = useModal();
  const area = {
    accessibilityRole: 'link',
    accessibilityLabel: label,
    style,
    onPress: () => {
      if (!openDesignLink(link, modal)) onPress();
    },
  } as const;
  // An area that never fades needs no animation.
  if (activeOpacity === 1) return <Pressable {...area}>{children}</Pressable>;
  return (
    <TouchableOpacity {...area} activeOpacity={activeOpacity}>
      {children}
    </TouchableOpacity>
  );
}
