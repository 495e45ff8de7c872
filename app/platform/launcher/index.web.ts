/** A browser has no other apps. */
export const launch = (_packageId: string): boolean => false;
