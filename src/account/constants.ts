/**
 * An address or an invoice title has arrived. Who leaves a form while it is sent is back on its list
 * before the platform has what he typed.
 */
export const SAVED = 'account_record_saved';
