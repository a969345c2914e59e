import { useRef } from 'react';
import type { TextInputHandle } from '@/components/form/TextInputField';

/**
 * Lets the keyboard's own key lead from each of these texts to the next one. After the last, and
 * after any other text, it closes the keyboard.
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
