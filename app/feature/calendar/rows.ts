import type { ImageSourcePropType } from 'react-native';
import { isDone, type SubtitlePart, type Units } from './itemTexts';
import { kindOf } from './kinds';
import type { CalendarDay, CalendarItem, CalendarItemKind } from './model';

/** An item as the lists of the calendar draw it. */
export interface ItemRow {
  key: string;
  id: number;
  type: CalendarItemKind;
  date: string;
  title: string;
  subtitle: SubtitlePart[];
  /** Its kind, and whether it is done. */
  icon: ImageSourcePropType;
  /** The same for those who hear the row, unless its subtitle says it. */
  state?: 'Done' | 'To do';
  targetIcon: ImageSourcePropType | undefined;
  /** A progress photo shows itself in place of the target icon. */
  photoID?: number;
  /** A line below it: not for the last one of a day. */
  showDivider: boolean;
  canDelete: boolean;
  /** By dragging, to another day. */
  canMove: boolean;
  /** Whether a swipe offers to complete it. Not yet: it belongs to a day to come. */
  complete: 'now' | 'notYet' | null;
}

function toItemRow(item: CalendarItem, date: string, today: string, units: Units, isLast: boolean): ItemRow[] {
  const kind = kindOf(item.type);
  if (!kind) return [];
  return [
    {
      key: `${item.type} ${item.id}`,
      id: item.id,
      type: item.type,
      date,
      title: kind.title?.(item) ?? item.title,
      subtitle: kind.subtitle?.(item, units).filter((part) => part !== '') ?? [],
      icon: isDone(item) ? kind.icons.trackedIcon : kind.icons.icon,
      ...(!kind.subtitle && { state: isDone(item) ? 'Done' : 'To do' }),
      targetIcon: kind.targetIcon(item),
      ...(item.type === 'photo' && { photoID: item.id }),
      showDivider: !isLast,
      canDelete: kind.remove !== null,
      canMove: kind.mayMove?.(item) ?? true,
      complete: !kind.complete || item.status === 'tracked' ? null : date > today ? 'notYet' : 'now',
    },
  ];
}

/** What stands on a day, in its order. */
export function toDayRows({ date, items }: CalendarDay, today: string, units: Units): ItemRow[] {
  const sorted = [...items].sort((a, b) => (a.sort ?? Infinity) - (b.sort ?? Infinity) || 0);
  return sorted.flatMap((item, index) => toItemRow(item, date, today, units, index === sorted.length - 1));
}
