import { createSelector } from '@reduxjs/toolkit';
import * as values from '../../core/units';
import type { RootState } from '../../root/types';
import * as User from '../account/selectors';

/** Those of the signed-in user, also inside a client's account. */
export const units = createSelector([(state: RootState) => User.settings(state, true)], values.toUserUnits);

/** The same, as short as labels want them. */
export const unitsShort = createSelector([units], (full) => ({
  ...full,
  unitBodystats: values.shortText(full.unitBodystats),
  unitDistance: values.shortText(full.unitDistance),
}));

/** What effects find among their services. */
export const Units = { ...values, units, unitsShort };
