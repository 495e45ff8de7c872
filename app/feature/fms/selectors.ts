import * as User from '@/base/account/selectors';
import { findItemOfDay } from '@/feature/calendar/selectors';
import type { RootState } from '@/root/types';
import type { FmsAssessment } from './model';

/** The set of tests that a client is assessed with, once one was chosen. */
export const chosenType = (state: RootState, userID: number) => User.profile(state, userID).settings?.fmsType;

export const assessment = (state: RootState, id: number): FmsAssessment | undefined => state.fms.byId[id];

/** That of a day, as far as the app knows; of the open account the calendar knows it, too. */
export function idOfDay(state: RootState, date: string, userID: number): number | undefined {
  const { byId, errors } = state.fms;
  const known = Object.values(byId).find(
    (record) => record.userID === userID && record.date === date && errors[record.id] !== 'ENTRY_DELETED',
  );
  return known?.id ?? (userID === User.openAccountId(state) ? findItemOfDay(state, date, 'fms')?.id : undefined);
}
