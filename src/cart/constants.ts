/** `activityType` of an exchange purchase. */
export const EXCHANGE_TYPE = { forNewCustomers: 2, forAll: 3 } as const;
