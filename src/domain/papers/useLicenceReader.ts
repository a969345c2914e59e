/*
 * Reads a licence's newest picture through `identifyPhoto` and writes the recognised texts into
 * the form. The caller passes the full list of pictures to `read` after a change; a ref remembers
 * which picture was handled last, so repeated calls with it do nothing.
 */
import { useRef, useState } from 'react';
import type { FormInstance } from '@/components/form/formStore';
import { identifyPhoto } from '@/components/upload/uploadImage';

type OnLicence = { license?: string; licenseName?: string; contact?: string; shopName?: string };

/** Fills a form with what the platform reads from a licence's picture; `known` pictures are skipped. */
export function useLicenceReader<Values extends OnLicence>(
  form: FormInstance<Values>,
  known: readonly string[] = [],
) {
  const [isReading, setReading] = useState(false);
  const newest = useRef<string>(undefined);
  const fill = (form as unknown as FormInstance<OnLicence>).setFieldValue;

  async function read(pictures: readonly string[]) {
    // The last new picture counts: with `a` known, `[a, b, c]` reads `c`. If none is new, the ref
    // is cleared, which also discards a reading under way.
    const picture = pictures.findLast((url) => !known.includes(url));
    if (picture === newest.current) return;
    newest.current = picture;
    setReading(Boolean(picture));
    if (!picture) return;
    const found = await identifyPhoto(picture).catch(() => []);
    // A later call owns the form and `isReading` by now, so this late answer must touch neither.
    if (newest.current !== picture) return;
    setReading(false);
    for (const { key, value } of found) {
      if (key === '社会信用代码') fill('license', value);
      if (key === '法人') fill('contact', value);
      if (key === '单位名称') {
        fill('licenseName', value);
        fill('shopName', value);
      }
    }
  }

  return { isReading, read };
}
