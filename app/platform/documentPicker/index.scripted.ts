import type { PickDocument, PickedDocument } from './types';

/** What the user will choose, and how often that was asked; an error lets it fail. */
export const documents = { next: null as PickedDocument | Error | null, asked: 0 };

export const pickDocument: PickDocument = () => {
  documents.asked++;
  return documents.next instanceof Error ? Promise.reject(documents.next) : Promise.resolve(documents.next);
};
