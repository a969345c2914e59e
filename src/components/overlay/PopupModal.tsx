/*
 * Builds a sheet on `KitModal` from a title bar, a body that takes the height left over, and an
 * optional footer button. Title and footer are drawn here, inside the modal's body, rather than
 * handed to `KitModal`. No state is kept: `visible` passes through with the remaining props, and
 * the cross only calls `onClose`, so the sheet stays until its owner answers.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { KitButton, type KitButtonProps } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import type { IconProps } from '@/components/icons/IconSvg';
import { createStyle, themes } from '@/components/theme';
import { SafeBottomInset, SafeTopInset } from '@/kernel/constants';
import { KitModal, type KitModalProps } from './KitModal';

export type PopupModalProps = Omit<KitModalProps, 'title' | 'footer'> & {
  /**
   * A plain text, because it also names the dialog for screen readers.
   */
  title?: string;
  /** Shows the close control in the title bar. */
  closable?: boolean;
  /**
   * Pass false for children that scroll by themselves, such as a `FlatList`, which shouldn't sit
   * in a `ScrollView` of the same direction.
   */
  useScrollView?: boolean;
  /** Shows a confirm button under the body. */
  hasFooter?: boolean;
  /** A given record replaces the default, its label included. */
  footerProps?: Omit<KitButtonProps, 'children'> & { btnText?: ReactNode };
  needSafeBottom?: boolean;
  needSafeTop?: boolean;
  /**
   * Goes to the body of `KitModal`, which holds title bar and footer too; `bodyStyle` goes to the
   * part between them.
   */
  modalBodyStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  titleColor?: StyleProp<TextStyle>;
  closeIconColor?: IconProps['style'];
};

/** The standard bottom sheet. Its owner holds `visible` and clears it in `onClose`. */
export function PopupModal({
  title,
  closable = true,
  onClose,
  useScrollView = true,
  hasFooter = false,
  footerProps = { btnText: '确定' },
  needSafeBottom = true,
  needSafeTop = false,
  style,
  modalBodyStyle,
  headerStyle,
  bodyStyle,
  titleColor,
  closeIconColor,
  children,
  ...rest
}: PopupModalProps) {
  // Parts the label from the button's own props: `{ btnText: '保存', loading: true }` leaves `{
  // loading: true }`. These are spread after `type`, so a given type wins over `primary`.
  const { btnText, ...button } = footerProps;
  // `rest` comes last, so a caller can override `popup`, `maskClosable`, `animationType` and the
  // label.
  return (
    <KitModal
      popup
      maskClosable
      animationType="slide-up"
      accessibilityLabel={title}
      onClose={onClose}
      style={[styles.sheet, style]}
      bodyStyle={[styles.modalBody, modalBodyStyle]}
      {...rest}
    >
      <View
        style={[
          styles.content,
          needSafeBottom && { paddingBottom: SafeBottomInset },
          needSafeTop && { paddingTop: SafeTopInset },
        ]}
      >
        {title || closable ? (
          <View style={[styles.header, headerStyle]}>
            <Text accessibilityRole="header" style={[styles.title, titleColor]}>
              {title}
            </Text>
            {closable ? (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel="关闭"
                hitSlop={12}
                onPress={() => onClose?.()}
              >
                <Icon
                  type="ic-zorva-close"
                  size="sm"
                  style={[{ color: themes.$colorText }, closeIconColor]}
                />
              </Pressable>
            ) : null}
          </View>
        ) : null}
        {useScrollView ? (
          <ScrollView keyboardShouldPersistTaps="handled" style={[styles.body, bodyStyle]}>
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.body, bodyStyle]}>{children}</View>
        )}
        {hasFooter ? (
          <View style={styles.footer}>
            <KitButton type="primary" {...button}>
              {btnText}
            </KitButton>
          </View>
        ) : null}
      </View>
    </KitModal>
  );
}

/**
 * Each `flex: 1` hands the sheet's height down, and `body` starts from 0 and takes what title bar
 * and footer leave. A `style` that changes the height must therefore still give a definite one.
 */
const styles = createStyle({
  sheet: { height: '75%' },
  modalBody: { flex: 1 },
  content: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 12,
    paddingBottom: 18,
    paddingHorizontal: 15,
    backgroundColor: '$white',
  },
  title: { flex: 1, fontSize: 18, color: '$colorText', textAlign: 'center' },
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingHorizontal: 12 },
  footer: { paddingHorizontal: 12, paddingVertical: 4, backgroundColor: '$white' },
});
