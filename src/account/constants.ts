/** Device event: an address or an invoice title was saved. */
export const SAVED = 'account_record_saved';
