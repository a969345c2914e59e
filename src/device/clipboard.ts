import { setStringAsync } from 'expo-clipboard';

/** Puts a text on the clipboard; rejects where the system refuses it. */
export async function copyText(text: string): Promise<void> {
  if (!(await setStringAsync(text))) throw new Error('复制失败');
}
