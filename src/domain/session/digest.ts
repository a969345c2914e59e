import { tellFailure } from '@/kernel/notify';

/**
 * SHA-256 in lower-case hexadecimal: passwords leave the device only in this form. Its code comes
 * once something is sent with it, so that no other screen waits for it.
 */
export async function digestOf(text: string): Promise<string> {
  try {
    return (await import('./passwordDigest')).passwordDigest(text);
  } catch (failure) {
    tellFailure(failure as Error, '网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接');
    throw failure;
  }
}
