import { trainerTypes, type UserLocation } from '@/base/account/model';
import * as User from '@/base/account/selectors';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { PaymentStatus, Purchase } from '@/feature/payment/model';
import type { MasterProgram } from '@/feature/programs/model';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import { constructAutoTag, constructUserTag, isSystemTag, type CustomTag } from '@/feature/userTags/model';
import { clientFilter } from '@/ui/texts/clients';
import {
  getAvailableFilter,
  getFilterBadgeCount,
  getSelectedClientView,
  type ClientListFilter,
  type ClientType,
  type FilterKind,
  type Id,
} from './filterModel';
import type { TrainerListEntry } from '@/feature/trainers/model';

const { levelRegularTrainer, levelSharedTrainer } = trainerTypes;

export const CLIENT_TYPE_OPTIONS: readonly { type: ClientType; text: string; level: number }[] = [
  { type: 'pendingClient', text: clientFilter.pendingClients, level: levelRegularTrainer },
  { type: 'activeClient', text: clientFilter.activeClients, level: levelRegularTrainer },
  { type: 'deactivatedClient', text: clientFilter.deactivatedClients, level: levelSharedTrainer },
];

interface FilterOption {
  type: FilterKind;
  text: string;
  /** Of the trainer, at least. */
  level: number;
  hiddenWhen?: PaymentStatus;
}

/** In the order in which they are offered and shown. */
const FILTER_BY_OPTIONS: readonly FilterOption[] = [
  { type: 'location', text: 'By location', level: levelRegularTrainer },
  { type: 'trainer', text: 'By trainer', level: levelSharedTrainer },
  { type: 'tag', text: 'By tag', level: levelRegularTrainer },
  { type: 'program', text: 'By program', level: levelRegularTrainer },
  { type: 'group', text: 'By group', level: levelRegularTrainer },
  {
    type: 'purchase',
    text: 'By purchase',
    level: levelRegularTrainer,
    hiddenWhen: 'notEnabled',
  },
];

/** What a trainer of this level may still add. */
export const getFilterByList = (filter: ClientListFilter, level: number, paymentStatus: PaymentStatus | null) =>
  FILTER_BY_OPTIONS.filter(
    (option) =>
      option.level <= level &&
      getAvailableFilter(getSelectedClientView(filter)).includes(option.type) &&
      !filter[option.type] &&
      (option.hiddenWhen === undefined || option.hiddenWhen !== paymentStatus),
  );

export const isModifyingExistingFilter = (applied: ClientListFilter, edited: ClientListFilter): boolean =>
  getFilterBadgeCount(applied) > 0 && !isDeepEqual(applied, edited);

/** A trainer whose locations are not known is at home everywhere. */
export function trainerIsNotInSelectedLocation(
  trainers: readonly TrainerListEntry[],
  trainerID?: Id | null,
  locationID?: Id | null,
): boolean {
  const locations = trainers.find(({ id }) => id === trainerID)?.locations ?? [];
  return Boolean(locationID) && locations.length > 0 && !locations.some(({ id }) => id === locationID);
}

/** What the service knows the filter as. */
export function formatPayloadFromFilter({ location, trainer, tag, program, group, purchase, view }: ClientListFilter) {
  const filter = {
    ...(tag && (isSystemTag(tag) ? { systemTag: tag } : { userTag: tag })),
    ...(program && { programID: program }),
    ...(group && { userGroupID: group }),
    ...purchase,
  };
  return {
    ...(location && { locationID: location }),
    ...(trainer && { userID: trainer }),
    ...(view && { view }),
    ...(Object.keys(filter).length > 0 && { filter }),
  };
}

/** Where the names of the chosen values are found; what is not loaded has none yet. */
export interface FilterNames {
  locations?: readonly UserLocation[];
  trainers?: readonly TrainerListEntry[];
  userTags?: readonly CustomTag[];
  minePrograms?: readonly MasterProgram[];
  sharedPrograms?: readonly MasterProgram[];
  userGroups?: readonly UserGroupRecord[];
  purchaseList?: readonly Purchase[];
}

/** One filter that is set, or the row that leads to others. */
export interface SelectedFilterItem {
  type: FilterKind | 'addFilter';
  text: string;
  selectedName: string;
  /** A key of `clientFilterIcons`, or what a group's record names as its icon. */
  iconType: string;
  /** The trainer does not work at the chosen location. */
  showAlert: boolean;
}

type Shown = Pick<SelectedFilterItem, 'selectedName' | 'iconType'>;

function show(filter: ClientListFilter, type: FilterKind, names: FilterNames): Shown {
  const find = <Item extends { id: Id }>(items: readonly Item[] = []) => items.find(({ id }) => id === filter[type]);
  switch (type) {
    case 'location':
      return { selectedName: find(names.locations)?.name ?? '', iconType: 'selectedLocation' };
    case 'trainer':
      return { selectedName: User.userName(find(names.trainers) ?? {}), iconType: 'trainer' };
    case 'tag': {
      const own = find(names.userTags);
      const { title, icon } = own ? constructUserTag(own) : constructAutoTag(String(filter.tag));
      return { selectedName: title, iconType: icon };
    }
    case 'program': {
      const program = find(names.minePrograms) ?? find(names.sharedPrograms);
      return { selectedName: program?.name ?? '', iconType: 'program' };
    }
    case 'group': {
      const group = find(names.userGroups);
      return { selectedName: group?.name ?? '', iconType: group?.icon ?? '' };
    }
    case 'purchase': {
      const planID = filter.purchase?.currentPlanID || filter.purchase?.nextPlanID;
      const product = names.purchaseList?.find((plan) => plan.planID === planID);
      return { selectedName: product?.name ?? '', iconType: 'purchase' };
    }
  }
}

const addRow: SelectedFilterItem = {
  type: 'addFilter',
  text: clientFilter.addFilter,
  selectedName: '',
  iconType: 'addFilter',
  showAlert: false,
};

/** Others can be added while some kind is not set, though it may be one that this trainer cannot have. */
export function buildSelectedFilterList(filter: ClientListFilter, names: FilterNames): SelectedFilterItem[] {
  const set = FILTER_BY_OPTIONS.filter(({ type }) => Boolean(filter[type]));
  const rows = set.map(({ type, text }) => ({
    type,
    text,
    ...show(filter, type, names),
    showAlert:
      type === 'trainer' && trainerIsNotInSelectedLocation(names.trainers ?? [], filter.trainer, filter.location),
  }));
  return set.length < FILTER_BY_OPTIONS.length ? [...rows, addRow] : rows;
}
