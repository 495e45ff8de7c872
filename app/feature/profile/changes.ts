import { profile as texts } from '@/ui/texts/profile';
import type { ProfileChanges, UserProfile } from './model';

const FIELDS = [
  'id',
  'firstName',
  'lastName',
  'email',
  'phone',
  'skypeID',
  'birthDate',
  'height',
  'sex',
  'activeLevel',
  'country',
  'province',
  'city',
  'timezone',
  'settings',
  'addons',
  'setup',
  'trainerBiography',
] as const satisfies readonly (keyof UserProfile)[];
type ProfileInfo = Partial<Pick<UserProfile, (typeof FIELDS)[number]>>;

/** Of a profile, what people read and edit. */
export const getProfileInfo = (profile: UserProfile | null = {}): ProfileInfo =>
  Object.fromEntries(FIELDS.map((name) => [name, profile?.[name]]));

const pickChanged = <T extends object>(edited: T, loaded: Partial<Record<keyof T, unknown>>): Partial<T> =>
  Object.fromEntries(Object.entries(edited).filter(([name, value]) => value !== loaded[name as keyof T])) as Partial<T>;

/** What a save has to send: the id and what was changed. */
export function perpareProfileForAPI(
  loaded: ProfileInfo,
  { settings = {}, ...edited }: ProfileInfo & ProfileChanges,
): ProfileChanges {
  const fields = { ...edited };
  for (const name of ['country', 'province', 'sex'] as const)
    if (fields[name] === texts.notSpecified && loaded[name] !== texts.notSpecified) fields[name] = '';
  const { bodystats, distance, weight } = loaded.settings?.units ?? {};
  const known = { ...loaded, unitBodystats: bodystats, unitDistance: distance, unitWeight: weight };
  const changedSettings = pickChanged(settings, loaded.settings ?? {});
  return {
    ...pickChanged(fields, known),
    id: edited.id,
    ...(Object.keys(changedSettings).length > 0 && { settings: changedSettings }),
  };
}
