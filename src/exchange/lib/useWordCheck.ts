import { useState } from 'react';
import { checkStrValid } from '../api';

type Checked = 'goodsName' | 'contactPerson' | 'remark';

/** Finds the words in a form's texts that the platform does not allow. */
export function useWordCheck() {
  const [found, setFound] = useState<{ [Name in Checked]?: { text: string; word: string } }>({});
  return {
    /** The word in the text, or nothing. */
    async check(name: Checked, text = ''): Promise<string> {
      const word = text.trim() ? (await checkStrValid({ content: text }))?.result || '' : '';
      setFound((others) => ({ ...others, [name]: { text, word } }));
      return word;
    },
    /** What was found, until the text changes. */
    wordIn: (name: Checked, text: string | undefined) =>
      found[name]?.text === text ? found[name]?.word : undefined,
  };
}
