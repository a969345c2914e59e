import { useState } from 'react';
import { checkStrValid } from '../api';

type Checked = 'goodsName' | 'contactPerson' | 'remark';

/** Finds the words in a form's texts that the platform does not allow. */
export function useWordCheck() {
  const [found, setFound] = useState<{ [Name in Checked]?: { text: string; word: string } }>({});
  /** Resolves with the forbidden word in the text, or ''. */
  async function check(name: Checked, text = ''): Promise<string> {
    const word = text.trim() ? (await checkStrValid({ content: text }))?.result || '' : '';
    setFound((others) => ({ ...others, [name]: { text, word } }));
    return word;
  }
  return {
    check,
    /** The name of the first field with a forbidden word. */
    async findRefused(texts: { [Name in Checked]?: string }, ...names: Checked[]) {
      const words = await Promise.all(names.map((name) => check(name, texts[name])));
      return names.find((_, at) => words[at]);
    },
    /** The forbidden word found in this text; none once the text has changed. */
    wordIn: (name: Checked, text: string | undefined) =>
      found[name]?.text === text ? found[name]?.word : undefined,
  };
}
