/** Storage key of the supplier-mode flag, whose values are those of `LoginToSupplierType`. */
export const isLoginToSupplierKey = 'isLoginToSupplier';
export const LoginToSupplierType = { login: '1', logout: '0' } as const;

/** Storage key of the supplier's business model. */
export const businessModeKey = 'businessMode';
/** Storage key of the supplier's own shop. */
export const CurrentSupplierIdkey = 'CurrentSupplierId';

/** The blue of the supplier mode. */
export const $ThemeColor = '#3173E8';
