import { RESPONSE_CODES } from '@/api/answers';
import { getErrorResponseData } from './request';

/** Why the screen of one item has nothing to show. */
export type EntryError = 'CONNECTION_ERROR' | 'ENTRY_DELETED';

export const toEntryError = (error: unknown): EntryError =>
  getErrorResponseData(error)?.code === RESPONSE_CODES.notFound ? 'ENTRY_DELETED' : 'CONNECTION_ERROR';
