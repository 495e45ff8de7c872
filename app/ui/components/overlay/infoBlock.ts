import { createEmitter } from '@/core/emitter';

export type InfoType = 'SENT' | 'CALENDAR' | 'MIC_ON' | 'MIC_OFF';
export interface InfoEvent {
  text: string;
  /** Picks the icon; a check mark without it. */
  type?: InfoType;
}

export const INFO_BLOCK = 'infoBlock';
export const infoEvents = createEmitter<{ [INFO_BLOCK]: InfoEvent }>();

const show = (text: string, type?: InfoType) => () => infoEvents.emit(INFO_BLOCK, { text, type });

/** Short confirmations in the middle of the screen, from anywhere in the app. */
export const InfoBlock = {
  showSavedBlock: show('Saved'),
  showAddedBlock: show('Added'),
  showDoneBlock: show('Done'),
  showMovedBlock: show('Moved'),
  showDeletedBlock: show('Deleted'),
  showSentBlock: show('Sent', 'SENT'),
  showCopiedBlock: show('Copied'),
  showJoinedBlock: show('Joined'),
  showRevertedBlock: show('Reverted'),
  showMicOnBlock: show('Mic On', 'MIC_ON'),
  showMicOffBlock: show('Mic Off', 'MIC_OFF'),
  showCalendarBlock: (text: string) => show(text, 'CALENDAR')(),
};
