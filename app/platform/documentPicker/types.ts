export interface PickedDocument {
  uri: string;
  name: string;
  /** The content type; empty when the phone doesn't know it. */
  type: string;
  /** In bytes. */
  size: number;
}

/** Lets the user choose one document of these content types. Null: none was chosen. */
export type PickDocument = (types: readonly string[]) => Promise<PickedDocument | null>;
