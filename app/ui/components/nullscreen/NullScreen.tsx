import { Image, type ImageSourcePropType } from 'react-native';
import { nullScreen } from '../../texts/nullScreens';
import { nullScreenImages as images } from './nullScreenImages';
import { NullScreenContent } from './NullScreenContent';

/** The kinds of empty pages, and their pictures. */
const PICTURES = {
  deletedEntry: images.deletedEntry,
  emptyForm: images.form,
  contactList: undefined,
  connection: images.noConnection,
  data: images.data,
  attachment: images.noAttachment,
  payment: images.card,
  paymentInfo: images.paymentInfo,
  goal: images.goal,
  session: images.session,
  dash: images.dash,
  plans: images.plans,
  calendar: images.calendar,
  trainerNotes: images.note,
  workoutNotes: images.note,
  exercise: images.kettlebell,
  messages: images.messages,
  group: images.group,
  groupMessages: images.groupsNoMessages,
  groupNoMembers: images.groupsNoMembers,
  masterPrograms: images.program,
  search: images.emptySearch,
  timelineEntireBusiness: images.noActivities,
  timelineMyClients: images.noActivities,
  activeClients: images.group,
  assignedClients: images.group,
  comment: images.comment,
  notificationCenter: images.notificationCenter,
  unreadNotificationCenter: images.notificationCenter,
  noPhoto: images.noPhoto,
  nutritionGraph: images.nutritionGraph,
  nutritionGraphData: images.nutritionGraph,
  noUploads: images.upload,
  thingsToDo: images.coffeeCup,
  noGoalSet: images.noGoals,
  noGoalHabitSet: images.noGoals,
  noGoalHit: images.goals,
  habit: images.habit,
  accomplishments: images.personalBest,
  purchase: images.noProduct,
  myProgress: images.noDashboardTiles,
} satisfies Record<string, ImageSourcePropType | undefined>;
export type NullScreenType = keyof typeof PICTURES;

/** Side of the picture, and the gap below it, in points. */
const SIZES = {
  large: { width: 88, height: 88, marginBottom: 32 },
  medium: { width: 64, height: 64, marginBottom: 16 },
  small: { width: 34, height: 34, marginBottom: 16 },
} as const;

interface Props {
  type?: NullScreenType;
  size?: keyof typeof SIZES;
  title?: string;
  /** Empty for none; left out, the kind's own text is shown. */
  text?: string;
  /** Whatever the page offers: to try again, to add something. */
  onRetry?: () => void;
  retryText?: string;
}

const texts: { [Type in NullScreenType]?: { title?: string; description?: string; button?: string } } = nullScreen;

/** Stands in place of a list or a page that has nothing to show. */
export function NullScreen({ type = 'connection', size = 'large', title, text, onRetry, retryText }: Props) {
  const own = texts[type];
  const picture = PICTURES[type];
  return (
    <NullScreenContent
      size={size}
      title={title || own?.title}
      text={text ?? own?.description}
      action={onRetry}
      actionText={retryText || own?.button}
    >
      {picture !== undefined && <Image source={picture} resizeMode="contain" style={SIZES[size]} />}
    </NullScreenContent>
  );
}
