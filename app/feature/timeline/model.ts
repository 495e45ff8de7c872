/** Something that a client has done, or that was done for one. */
export interface TimelineActivity {
  id: number;
  type: string;
  /** UTC, "YYYY-MM-DD HH:mm:ss" */
  date: string;
  user: { id: number; firstName: string; lastName: string; profileIconUrl?: string | null };
  /** By type. */
  data: Record<string, unknown>;
}
