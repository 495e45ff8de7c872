import { formatDateTime } from '@/ui/format/dateHelper';
import type { Now } from '@/ui/format/day';

/** Who added something, and when. The date is UTC. */
export const formateFileDescription = (name: string, created: string | null | undefined, now: Now) =>
  `Added ${formatDateTime(created, now, true, false, 'on').toLowerCase()} by ${name}`;
