/** Device event: an address or an invoice title has arrived. */
export const SAVED = 'account_record_saved';
