/** Local files, by their paths without scheme. */
export interface Files {
  exists(path: string): Promise<boolean>;
  /** The plain path of what a picker or the camera gave; fails when that is gone. */
  locate(address: string): Promise<string>;
  delete(path: string): Promise<void>;
  /** These picked files will be sent, perhaps only after a restart; those that were named before and no longer are may go. */
  keepForSending(addresses: readonly string[]): Promise<void>;
  /** Deletes the oldest files of a folder until the others take no more bytes than these. */
  keepNewest(folder: string, bytes: number): Promise<void>;
  /** With all that is in it. One that isn't there is no fault. */
  deleteFolder(path: string): Promise<void>;
  /** Turns any text into a short name that no other text gets. */
  toFileName(text: string): Promise<string>;
}
