import { navigateTo } from '@/navigation/actions';
import type { RouteName } from '@/navigation/model';
import type { FilterKind } from './filterModel';

/** Where the value of each kind of filter is chosen. */
const PICKERS = {
  location: 'LocationFilter',
  trainer: 'TrainerFilter',
  tag: 'TagFilter',
  group: 'GroupFilter',
  program: 'ProgramFilter',
  purchase: 'PurchaseFilter',
} as const satisfies Record<FilterKind, RouteName>;

export const openPicker = (kind: FilterKind) => navigateTo(PICKERS[kind]);

export const pickers: readonly RouteName[] = Object.values(PICKERS);
