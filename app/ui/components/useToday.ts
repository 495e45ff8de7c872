import { APIFormat, type Today } from '../format/day';
import { useNow } from './useNow';

/** Today, "YYYY-MM-DD". Who shows it is drawn again at midnight. */
export const useToday = (): Today => useNow((now) => now.format(APIFormat)) as Today;
