import * as User from '@/base/account/selectors';
import { findItemOfDay } from '@/feature/calendar/selectors';
import type { RootState } from '@/root/types';
import type { FmsAssessment } from './model';

/** The set of tests that the open account's client is assessed with, once one was chosen. */
export const chosenType = (state: RootState) => User.profile(state).settings?.fmsType;

export const assessment = (state: RootState, id: number): FmsAssessment | undefined => state.fms.byId[id];

/** That of a day of the open account, as far as the app knows. */
export function idOfDay(state: RootState, date: string): number | undefined {
  const userID = User.openAccountId(state);
  const known = Object.values(state.fms.byId).find((record) => record.userID === userID && record.date === date);
  return known?.id ?? findItemOfDay(state, date, 'fms')?.id;
}
