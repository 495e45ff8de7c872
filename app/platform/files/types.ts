/** Local files, by their paths without scheme. */
export interface Files {
  exists(path: string): Promise<boolean>;
  /** Where a file that was picked or taken lies now, perhaps after a restart. One that is gone is a `FileGoneError`. */
  locate(address: string): Promise<string>;
  delete(path: string): Promise<void>;
  /** These files that were picked or taken are still needed, also after a restart; copies of all others go. */
  keepPicked(addresses: readonly string[]): Promise<void>;
  /** Deletes the oldest files of a folder until the others take no more bytes than these. */
  keepNewest(folder: string, bytes: number): Promise<void>;
  /** With all that is in it. One that isn't there is no fault. */
  deleteFolder(path: string): Promise<void>;
  /** Turns any text into a short name that no other text gets. */
  toFileName(text: string): Promise<string>;
}
