import type { ComponentType } from 'react';
import type { TextInputProps, TextProps } from 'react-native';
import { isAndroid } from '@/kernel/platform';

// Some phones replace the font of texts that name none: an empty name is the system's default.
const font = isAndroid ? { fontFamily: '' } : undefined;

/**
 * Texts keep their size whatever the system's font size is: the layouts count on it. React has no
 * default properties any more, so both components are replaced in the module from which all import them.
 */
export function setTextDefaults() {
  const native = require('react-native');
  const { Text, TextInput }: Record<string, ComponentType<TextProps & TextInputProps>> = native;
  if (!Text || !TextInput) return;
  replace(native, 'Text', Text, ({ style, ...rest }: TextProps) => (
    <Text allowFontScaling={false} {...rest} style={[font, style]} />
  ));
  replace(native, 'TextInput', TextInput, (props: TextInputProps) => (
    <TextInput allowFontScaling={false} {...props} />
  ));
}

/** Static members, such as the state of all inputs, stay reachable. */
function replace(native: object, name: string, original: object, component: object) {
  const value = Object.assign(component, original, { displayName: name });
  Object.defineProperty(native, name, { configurable: true, enumerable: true, get: () => value });
}
