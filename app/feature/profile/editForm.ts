import type { FormDescription } from '@/ui/components/form/form';
import { isEmail, isNotEmpty, max, min } from '@/ui/format/validators';
import { getProfileInfo, perpareProfileForAPI } from './changes';
import type { ProfileChanges, UserProfile } from './model';
import { isNumberField } from './pickers';

type ProfileInfo = ReturnType<typeof getProfileInfo>;
type UserSettings = NonNullable<UserProfile['settings']>;

export type FieldName =
  | 'firstName'
  | 'lastName'
  | 'email'
  | 'phone'
  | 'skypeID'
  | 'birthDate'
  | 'height'
  | 'sex'
  | 'activeLevel'
  | 'country'
  | 'province'
  | 'city'
  | 'timezone'
  | 'unitWeight'
  | 'unitDistance'
  | 'unitBodystats'
  | 'fmsType'
  | 'trainingPlanVisibleDay'
  | 'trainerBiography';
type Values = Partial<Record<FieldName, string>>;

export function describeForm(profile: UserProfile): FormDescription<FieldName> {
  const { units = {}, fmsType, trainingPlanVisibleDay = 0 } = profile.settings ?? {};
  return {
    firstName: [profile.firstName, [isNotEmpty]],
    lastName: [profile.lastName, [isNotEmpty]],
    email: [profile.email, [isNotEmpty, isEmail]],
    phone: [profile.phone],
    skypeID: [profile.skypeID],
    birthDate: [profile.birthDate],
    height: [profile.height, [min(0), max(1000)]],
    sex: [profile.sex],
    activeLevel: [profile.activeLevel],
    country: [profile.country],
    province: [profile.province],
    city: [profile.city],
    timezone: [profile.timezone],
    unitWeight: [units.weight],
    unitDistance: [units.distance],
    unitBodystats: [units.bodystats],
    fmsType: [fmsType],
    trainingPlanVisibleDay: [trainingPlanVisibleDay],
    trainerBiography: [profile.trainerBiography],
  };
}

/** The profile as the service has it now, with what was typed since the form was opened laid over it. */
function layOver(loaded: ProfileInfo, atOpening: Values, now: Values): ProfileInfo & ProfileChanges {
  const typed = Object.entries(now)
    .filter(([name, value]) => value !== atOpening[name as FieldName])
    .map(([name, value]) => [name, isNumberField(name) ? Number(value) : value]);
  const { fmsType, trainingPlanVisibleDay, ...fields } = Object.fromEntries(typed) as ProfileInfo & UserSettings;
  return {
    ...loaded,
    ...fields,
    settings: {
      ...loaded.settings,
      ...(fmsType && { fmsType }),
      ...(trainingPlanVisibleDay !== undefined && { trainingPlanVisibleDay }),
    },
  };
}

/** What a save sends; null when nothing is to be saved. */
export function findChanges(profile: UserProfile, atOpening: Values, now: Values): ProfileChanges | null {
  const loaded = getProfileInfo(profile);
  const changes = perpareProfileForAPI(loaded, layOver(loaded, atOpening, now));
  return Object.keys(changes).length > 1 ? changes : null;
}
