import { useRef } from 'react';
import type { TextInputHandle } from '@/components/form/TextInputField';

/**
 * The keyboard's enter key goes from each of these fields to the next. In the last one, and in any other
 * field, it closes the keyboard.
 */
export function useNextKey<Name extends string>(names: readonly Name[]) {
  const inputs = useRef<{ [Each in Name]?: TextInputHandle | null }>({});
  return (name: Name) => {
    const next = names.includes(name) ? names[names.indexOf(name) + 1] : undefined;
    return {
      ref: (input: TextInputHandle | null) => {
        inputs.current[name] = input;
      },
      ...(next &&
        ({
          returnKeyType: 'next',
          submitBehavior: 'submit',
          onSubmitEditing: () => inputs.current[next]?.focus(),
        } as const)),
    };
  };
}
