import { useEffect, useState } from 'react';
import { getCurrentDate } from '../format/dateHelper';

/** Today, "YYYY-MM-DD". Who shows it is drawn again soon after midnight. */
export function useToday(): string {
  const [today, setToday] = useState(getCurrentDate);
  useEffect(() => {
    const timer = setInterval(() => setToday(getCurrentDate()), 30_000);
    return () => clearInterval(timer);
  }, []);
  return today;
}
