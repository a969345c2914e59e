import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { useBusyField } from '@/components/form/Field';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { quietly, Refusal } from '@/kernel/request';
import type { PickedFile } from './pickedFile';

export interface PictureValue {
  /** The addresses of the uploaded pictures. */
  value: readonly string[];
  onChange?: (urls: string[]) => void;
}

/** Resolves with the addresses in the order of the files. */
export type Upload = (files: readonly PickedFile[]) => Promise<string[]>;

/** A picture that is being uploaded, to replace another one or to stand behind all of them. */
export type Sending = { file: PickedFile; replaces?: string };

export const uploadFailureText = (failure: unknown) =>
  failure instanceof Refusal ? failure.message : '图片上传失败，请检查网络后重试';

const put = (urls: readonly string[], url: string, replaced: string | undefined) =>
  replaced !== undefined && urls.includes(replaced)
    ? urls.map((other) => (other === replaced ? url : other))
    : [...urls, url];

/** Uploads pictures into a value. The form around the field waits for them. */
export function usePictureUploads({ value, onChange }: PictureValue, upload: Upload) {
  const [sending, setSending] = useState<readonly Sending[]>([]);
  const giveUp = useBusyField(sending.length > 0);
  const page = use(NavigationRouteContext)?.key;

  // When an upload ends, the value may have changed, and the field may be gone.
  const newest = useRef<PictureValue>(undefined);
  useEffect(() => {
    newest.current = { value, onChange };
    return () => {
      newest.current = undefined;
    };
  }, [value, onChange]);
  const dropped = useRef(new WeakSet<Sending>());

  const change = (urls: string[]) => {
    if (newest.current) newest.current = { ...newest.current, value: urls };
    newest.current?.onChange?.(urls);
  };

  function drop(entry: Sending) {
    dropped.current.add(entry);
    setSending((list) => list.filter((other) => other !== entry));
  }

  async function send(entries: readonly Sending[]): Promise<void> {
    const files = entries.map(({ file }) => file);
    const urls = await quietly(() => upload(files)).catch(uploadFailureText);
    const wanted = entries.filter((entry) => !dropped.current.has(entry));
    if (!newest.current || wanted.length === 0) return;
    if (typeof urls === 'string') {
      offerRetry(wanted, urls);
      return;
    }
    const urlOf = (entry: Sending) => urls[entries.indexOf(entry)] ?? '';
    change(
      wanted.reduce(
        (list, entry) => put(list, urlOf(entry), entry.replaces),
        [...newest.current.value],
      ),
    );
    wanted.forEach(drop);
  }

  const offerRetry = (entries: readonly Sending[], message: string) =>
    showConfirmDialog('提示', message, () => send(entries), {
      okText: '重试',
      activeOk: true,
      page,
      onCancel() {
        giveUp();
        entries.forEach(drop);
      },
    });

  function add(files: readonly PickedFile[], replaces?: string) {
    const entries = files.map((file) => ({ file, replaces }));
    setSending((list) => [...list, ...entries]);
    send(entries);
  }

  return { sending, add, drop, change };
}
