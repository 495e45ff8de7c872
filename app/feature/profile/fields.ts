import { IMPERIAL_UNITS, inchesToFoot, shortText, type UserUnits } from '@/core/units';
import { formatDateTime } from '@/ui/format/dateHelper';
import { getDateMoment, getDayLabel } from '@/ui/format/datetime';
import { dayjs, type Now, type Today } from '@/ui/format/day';
import { profile as texts } from '@/ui/texts/profile';
import { clientStatus, type ProfileUnits, type UserProfile } from './model';

/** How the fields of a profile are shown. */

const from =
  (labels: Record<string, string>) =>
  (value?: string | null): string =>
    (value && Object.hasOwn(labels, value) && labels[value]) || texts.notSpecified;

export const formatDisplaySex = from({ male: texts.male, female: texts.female });
export const formatActivityLevel = from(texts.activityLevel);
export const formatDisplayFMS = from(texts.fmsType);

/** "KG" gives "Kg". */
export const capitalizeFirstLetter = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

export function formatCalendarVisibility(days?: number | string | null): string {
  const weeks = Number(days) / 7;
  return weeks > 0
    ? `Sees scheduled workouts for next ${weeks} week${weeks === 1 ? '' : 's'}`
    : texts.calendarVisibilityAll;
}

export const formatUserUnits = (units?: ProfileUnits | null): string =>
  units && Object.keys(units).length > 0
    ? `Weight (${capitalizeFirstLetter(units.weight)}); Distance (${capitalizeFirstLetter(units.distance)}); ` +
      `Body Stats (${capitalizeFirstLetter(units.bodystats)})`
    : '';

export const getProfileUnits = ({
  unitDistance,
  unitBodystats,
  unitWeight,
}: Partial<Pick<UserUnits, 'unitDistance' | 'unitBodystats' | 'unitWeight'>>): ProfileUnits => ({
  distance: unitDistance,
  bodystats: unitBodystats,
  weight: unitWeight,
});

// Both dates are UTC.
export const formatSetupDate = (date: string | null | undefined, today: Today) =>
  date ? getDayLabel(getDateMoment(date, true), today) : 'Not setup yet';
export const formatAddedDate = (date: string | null | undefined, now: Now) => formatDateTime(date, now, true);

/** The height is in that unit already. Whole feet come first, so that 71.6 inches read 5 ft 12 in. */
export function getHeight(height: UserProfile['height'], unitBodystats?: string): string {
  if (unitBodystats !== IMPERIAL_UNITS.unitBodystats) return `${height ?? ''} cm`;
  const { foot, inches } = inchesToFoot(Number(height));
  return `${foot} ${IMPERIAL_UNITS.unitHeight} ${inches} ${shortText(IMPERIAL_UNITS.unitBodystats)}`;
}

/** In whole years; NaN when the date cannot be read. */
export function getAge(birthDate: string | null | undefined, today: Today): number {
  const date = dayjs(birthDate);
  return date.isValid() ? dayjs(today).diff(date, 'year') : NaN;
}

// Of a client, by status.
export const statusTitle = { [clientStatus.pending]: texts.pending, [clientStatus.deactivated]: texts.archived };
export const statusButton = { [clientStatus.pending]: texts.approve, [clientStatus.deactivated]: texts.restore };

export const getMessageStatusType = (isSigninEnabled: boolean, isMessagingEnabled: boolean) =>
  !isSigninEnabled ? 'noMsg' : isMessagingEnabled ? 'twoWay' : 'oneWay';

/** A location whose name isn't there yet is being loaded. */
export const getLocationName = (location: { name?: string } | null | undefined, trainerName: string) =>
  location?.name ? `${location.name}, ${trainerName}` : `${texts.loading} ${trainerName}`;
