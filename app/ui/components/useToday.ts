import { getCurrentDate } from '../format/dateHelper';
import { useNow } from './useNow';

/** Today, "YYYY-MM-DD". Who shows it is drawn again soon after midnight. */
export const useToday = (): string => useNow(getCurrentDate);
