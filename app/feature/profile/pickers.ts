import { profile as texts, units, weeks } from '@/ui/texts/profile';
import { countryArray, provinceCA, provinceUS } from './places';
import { timezoneList } from './timezones';

/** What the pickers of the profile's fields offer. */

export interface Option {
  label: string;
  value: string | number;
}

/** By what is stored. */
const fromTexts = (labels: Record<string, string>): Option[] =>
  Object.entries(labels).map(([value, label]) => ({ label, value }));
export const formatArray = (names: readonly string[]): Option[] => names.map((name) => ({ label: name, value: name }));
const unitOptions = (kind: keyof typeof units.metric): Option[] =>
  [units.metric[kind], units.imperial[kind]].map((label) => ({ label, value: label.toLowerCase() }));

const calendarVisibility: Option[] = [texts.calendarVisibilityAll, ...Object.values(weeks)].map((label, i) => ({
  label,
  value: 7 * i,
}));

export const sexPickerList: Option[] = [
  { label: texts.male, value: 'male' },
  { label: texts.female, value: 'female' },
  ...formatArray([texts.notSpecified]),
];
export const activeLevelList = fromTexts(texts.activityLevel);
export const fmsTypePickerList = fromTexts(texts.fmsType);
export const provinceList = { ca: formatArray(provinceCA), us: formatArray(provinceUS) };

export const pickerList = {
  sex: sexPickerList,
  activeLevel: activeLevelList,
  timezone: timezoneList.map(({ id, name }): Option => ({ label: name, value: id })),
  fmsType: fmsTypePickerList,
  trainingPlanVisibleDay: calendarVisibility,
  country: formatArray(countryArray),
  unitBodystats: unitOptions('bodystats'),
  unitDistance: unitOptions('distance'),
  unitWeight: unitOptions('weight'),
};
export type PickerField = keyof typeof pickerList | 'province';

/** The provinces are those of the country. */
export function getPickerListByType(field: PickerField, country?: string): Option[] {
  if (field === 'province') return country === 'Canada' ? provinceList.ca : provinceList.us;
  return pickerList[field];
}

/** The profile holds numbers in these. */
export const isNumberField = (field: string) => field === 'timezone' || field === 'trainingPlanVisibleDay';

/** Nobody measures or assesses by "Not specified". */
const isNeeded = (field: PickerField) => field === 'fmsType' || field.startsWith('unit');

/** Where a picker begins without a value. The wheel of what is needed shows the first option, and saves it. */
export function getDefaultValue(field: PickerField, value?: string | number | null) {
  const start = isNeeded(field) ? getPickerListByType(field)[0]?.value : texts.notSpecified;
  return value ?? (isNumberField(field) ? null : start);
}

export const formatDisplayCalendarVisibility = (days?: number | string | null): string =>
  calendarVisibility.find(({ value }) => value === days)?.label ?? texts.calendarVisibilityAll;
