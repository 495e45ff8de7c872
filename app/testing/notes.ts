import type { TrainerNote } from '@/feature/notes/model';

export const note = (id: number, more: Partial<TrainerNote> = {}): TrainerNote => ({
  id,
  content: `Note ${id}`,
  type: 'general',
  injury: false,
  ...more,
});
