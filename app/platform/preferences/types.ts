/** Named suites of values that the phone's own parts of the app also read and write. Null: there is no such value. */
export interface Preferences {
  getString(suite: string, key: string): Promise<string | null>;
  setString(suite: string, key: string, text: string): Promise<void>;
  getInt(suite: string, key: string): Promise<number | null>;
}
