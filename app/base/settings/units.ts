import { createSelector } from '@reduxjs/toolkit';
import * as values from '@/core/units';
import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';

const ownUnits = createSelector([(state: RootState) => User.own.settings(state)], values.toUserUnits);

/** Those of the signed-in user, also inside a client's account. Without a state the metric ones. */
export function units(state: RootState): values.UserUnits;
export function units(): typeof values.DEFAULT_UNITS;
export function units(state?: RootState) {
  return state ? ownUnits(state) : values.DEFAULT_UNITS;
}

/** The same, as short as labels want them. */
export const unitsShort = createSelector([ownUnits], (full) => ({
  ...full,
  unitBodystats: values.shortText(full.unitBodystats),
  unitDistance: values.shortText(full.unitDistance),
}));
