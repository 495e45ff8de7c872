/** Local files, by their paths without scheme. */
export interface Files {
  exists(path: string): Promise<boolean>;
  delete(path: string): Promise<void>;
  /** Turns any text into a short name that no other text gets. */
  toFileName(text: string): Promise<string>;
}
