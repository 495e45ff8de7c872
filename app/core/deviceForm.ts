/** What the app runs on. Charts show more on larger ones. */
export const DeviceForm = { Mobile: 'mobile', Tablet: 'tablet', Web: 'web' } as const;
