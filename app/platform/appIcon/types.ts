import type { ImageSourcePropType } from 'react-native';

/** An app can carry other icons than its own, each under a name. Null is its own one. */
export interface AppIcon {
  /**
   * Shows the app under this icon, and calls back once that is done. Only iOS can, for icons that the build carries.
   * Answers whether it was done.
   */
  change(name: string | null, onChanged?: () => void): Promise<boolean>;
  /** Which one the phone shows. */
  read(): Promise<string | null>;
  picture(name: string | null): ImageSourcePropType;
}
