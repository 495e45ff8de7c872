import { userTags as texts } from '@/ui/texts/clients';

/** A tag that the business has defined. Trainers give it to clients. */
export interface CustomTag {
  id: number;
  name: string;
  type: string;
}

export type TagIcon = 'star' | 'red' | 'orange' | 'custom';
type TagGroup = 'General' | 'Workout' | 'Nutrition' | 'Messaging';

/** A tag as lists show it. */
export interface UserTag {
  key: string;
  id: string | number;
  title: string;
  name: string;
  section: string;
  level: number;
  view: 'active';
  icon: TagIcon;
  selectable?: boolean;
  selected?: boolean;
}
export interface TagSection {
  title: string;
  data: UserTag[];
}

const toRow = (section: TagGroup, icon: TagIcon, level = 2) => ({ section, icon, level });

/** The automatic tags, which the service gives to clients once a week. The keys are the service's own. */
export const systemTag = {
  personalBestLately: toRow('General', 'star'),
  notSetup: toRow('General', 'red'),
  needTrainingPlan: toRow('General', 'red'),
  needTrainingPlanSoon: toRow('General', 'orange'),
  notSignedInLately: toRow('General', 'orange'),
  failingPayments: toRow('General', 'orange'),
  highWorkoutCompliance: toRow('Workout', 'star'),
  lowWorkoutCompliance: toRow('Workout', 'orange'),
  highNutritionCompliance: toRow('Nutrition', 'star'),
  lowNutritionCompliance: toRow('Nutrition', 'orange'),
  hasNutritionGoal: toRow('Nutrition', 'custom', 1),
  notMessagedLately: toRow('Messaging', 'orange'),
  notResponsedLately: toRow('Messaging', 'orange'),
};
type SystemTagKey = keyof typeof systemTag;

export const isSystemTag = (key: unknown): key is SystemTagKey =>
  typeof key === 'string' && Object.hasOwn(systemTag, key);

/** A key that this version of the app does not know is its own title. */
export function constructAutoTag(key: string): UserTag {
  const known = isSystemTag(key) ? { ...systemTag[key], title: texts[key] } : null;
  const { title, section, level, icon } = known ?? { title: key, section: 'custom', level: 0, icon: 'custom' as const };
  return { key: `tag_${key}`, id: key, title, name: key, section, level, view: 'active', icon };
}

export const constructUserTag = ({ id, name, type }: CustomTag): UserTag => ({
  key: `tag_${id}`,
  id,
  title: name,
  name,
  section: type,
  level: 0,
  view: 'active',
  icon: 'custom',
});

/** The tags of a client, the automatic ones first. */
export const getTagsDetail = ({ system, user }: { system?: string[]; user?: string[] }): UserTag[] =>
  [...(system ?? []), ...(user ?? [])].map(constructAutoTag);

export const convertAutoTagsForRendering = (keys: readonly string[] = []): TagSection => ({
  title: texts.autoTags,
  data: keys.map((key) => ({ ...constructAutoTag(key), selectable: false })),
});

export const convertCustomTagsForRendering = (
  selectedNames: readonly string[] = [],
  tags: readonly CustomTag[] = [],
): TagSection => ({
  title: texts.customTags,
  data: tags.map((tag) => ({
    ...constructUserTag(tag),
    selected: selectedNames.includes(tag.name),
    selectable: true,
  })),
});

const GROUPS: TagGroup[] = ['General', 'Workout', 'Nutrition', 'Messaging'];

/** All that clients can be filtered by. */
export const convertSystemTagsForSectionRendering = (tags: readonly CustomTag[] = []): TagSection[] => [
  ...GROUPS.map((title) => ({
    title,
    data: Object.keys(systemTag)
      .map(constructAutoTag)
      .filter(({ section }) => section === title),
  })),
  convertCustomTagsForRendering([], tags),
];

const USUAL_NAMES = [
  'Beginner',
  'Intermediate',
  'Advanced',
  'Stability',
  'Strength',
  'Power',
  'Weight Loss',
  'Mass Gain',
  'High Value',
  'Nutrition',
];
const orderOf = ({ name }: CustomTag) => {
  const place = USUAL_NAMES.indexOf(name);
  return place === -1 ? USUAL_NAMES.length : place;
};

/** The usual ones in their fixed order, then the business's own as they came. */
export const sortTags = (tags: readonly CustomTag[] = []) => [...tags].sort((a, b) => orderOf(a) - orderOf(b));

/** As `useIsBusy` knows the business's tags. */
export const BUSY_TAGS = 'tags';
