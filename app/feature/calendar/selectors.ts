import type { RootState } from '../../root/types';
import type { CalendarItemKind } from './model';

/** What of a kind the loaded days hold on this one. */
export const findItemOfDay = ({ calendar }: Pick<RootState, 'calendar'>, date: string, type: CalendarItemKind) =>
  calendar.data.find((day) => day.date === date)?.items.find((item) => item.type === type);
