import type { ExerciseTag, LibraryExercise } from '@/api/workoutRecord';
import { toggle } from '@/core/toggle';
import type { EditedExercise, ExerciseTagMap } from './editorModel';
import { buildTagsConfig, byLabel, recordTypes, type TagSection } from './vocabulary';

/** One key where a section allows one choice only, else a list of keys. */
export type Chosen = string | readonly string[] | undefined;

const isList = (chosen: Chosen): chosen is readonly string[] => Array.isArray(chosen);

/** What a row tells of its section. `none` is the text for nothing chosen. */
export function buildSelectedLabel(chosen: Chosen, { value, singleChoice }: TagSection, none: string): string {
  if (singleChoice) return value.find((option) => option.value === chosen)?.label ?? none;
  return chosen?.length ? `${chosen.length} selected` : none;
}

export const buildFilterItemsList = (chosen: Chosen, { value }: TagSection) =>
  value.map((option) => ({
    ...option,
    selected: isList(chosen) ? chosen.includes(option.value) : chosen === option.value,
  }));

export const buildRecordTypesLabel = (recordType: string) => buildSelectedLabel(recordType, recordTypes, '');

export const buildBadgeCount = (filters: Readonly<Record<string, readonly string[]>>) =>
  Object.values(filters).flat().length;

const toggleKey = (chosen: Chosen, key: string) => toggle(isList(chosen) ? chosen : [], key);

/** There is always an order, so a single choice is only replaced. */
export const buildNewFilter = (chosen: Chosen, key: string, singleChoice = false) =>
  singleChoice ? key : toggleKey(chosen, key);

export const buildNewTag = (chosen: Chosen, key: string, singleChoice = false) =>
  singleChoice ? (chosen === key ? '' : key) : toggleKey(chosen, key);

/** As the editor holds the tags. */
export function buildTags({ tags }: Pick<LibraryExercise, 'tags'>): ExerciseTagMap {
  const map = new Map<string, string | string[]>([
    ['mainMuscle', []],
    ['otherMuscle', []],
    ['equipment', []],
    ['movement', []],
    ['level', ''],
    ['mechanics', ''],
  ]);
  for (const { type, name } of tags ?? []) {
    const chosen = map.get(type);
    map.set(type, Array.isArray(chosen) ? [...chosen, name] : name);
  }
  return Object.fromEntries(map) as unknown as ExerciseTagMap;
}

/** As the service takes the tags. Those that this edition does not offer have no label, and are kept. */
export function buildTagsArray(tags: ExerciseTagMap, isVelmo: boolean): (ExerciseTag & { label: string })[] {
  const sections = buildTagsConfig(isVelmo);
  return Object.entries(tags)
    .flatMap(([type, chosen]: [string, string | string[]]) =>
      [chosen]
        .flat()
        .filter(Boolean)
        .map((name) => ({
          type,
          name,
          label: sections[type]?.value.find(({ value }) => value === name)?.label ?? '',
        })),
    )
    .sort(byLabel);
}

/** Those of the library that all share belong to nobody. */
export const isExerciseEditable = ({ type }: Pick<EditedExercise, 'type'>) => type === 'custom';
