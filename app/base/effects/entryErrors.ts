import { RESPONSE_CODES } from '@/api/answers';
import { getErrorResponseData } from './request';

/** Why the screen of one item has nothing to show. */
export const ERRORS = { CONNECTION_ERROR: 'CONNECTION_ERROR', ENTRY_DELETED: 'ENTRY_DELETED' } as const;
export type EntryError = keyof typeof ERRORS;

export const toEntryError = (error: unknown): EntryError =>
  getErrorResponseData(error)?.code === RESPONSE_CODES.notFound ? ERRORS.ENTRY_DELETED : ERRORS.CONNECTION_ERROR;
