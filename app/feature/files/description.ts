import { formatDateTime } from '@/ui/format/dateHelper';

/** Who added something, and when. The date is UTC. */
export const formateFileDescription = (name: string, created?: string | null) =>
  `Added ${formatDateTime(created, true, false, 'on').toLowerCase()} by ${name}`;
