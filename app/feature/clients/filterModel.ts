export type ClientType = 'pendingClient' | 'activeClient' | 'deactivatedClient';
export type Id = number | string;

/** Null and absent members narrow nothing. */
export interface ClientListFilter {
  location?: Id | null;
  trainer?: Id | null;
  /** The id of a business's own tag, or the key of an automatic one. */
  tag?: Id | null;
  program?: Id | null;
  group?: Id | null;
  /** Clients whose current, or next, purchase is that product. */
  purchase?: { currentPlanID?: Id; nextPlanID?: Id } | null;
  view?: ClientType;
}
export type FilterKind = Exclude<keyof ClientListFilter, 'view'>;

const FOR_ALL: FilterKind[] = ['location', 'trainer', 'tag'];
const FOR_ACTIVE: FilterKind[] = [...FOR_ALL, 'program', 'group', 'purchase'];

/** The kinds of filter that make sense for clients of this type. */
export const getAvailableFilter = (type: ClientType) => (type === 'activeClient' ? FOR_ACTIVE : FOR_ALL);

export const getSelectedClientView = ({ view }: ClientListFilter): ClientType => view ?? 'activeClient';

/** How many filters are set; the client type is none. */
export const getFilterBadgeCount = ({ view: _view, ...filters }: ClientListFilter): number =>
  Object.values(filters).filter(Boolean).length;
