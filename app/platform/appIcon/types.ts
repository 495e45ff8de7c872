/**
 * Shows the app under the icon of that name, null for its own, and calls back once that is done. Only iOS can, for
 * icons that the build carries. Answers whether it was done.
 */
export type ChangeAppIcon = (name: string | null, onChanged?: () => void) => Promise<boolean>;
