import { request } from '@/kernel/request';

/** Apart from the other calls: whoever only proves a number needs no cipher. */
export const sendSmsForNoRegisterLogin = (mobile: string) =>
  request<unknown>('/api/user/web/login/login-send-sms-code-NoCaptcha', {
    method: 'POST',
    data: { mobile },
  });
