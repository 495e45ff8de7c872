import { createEmitter } from '@/core/emitter';
import type { SummaryModel } from './model';

export const SHOW_SUMMARY = 'showSummary';
export const summaryEvents = createEmitter<{ [SHOW_SUMMARY]: SummaryModel }>();

/** Celebrates over whatever screen is open, from anywhere in the app's logic. */
export const summaryScreen = {
  type: SHOW_SUMMARY,
  show: (model: SummaryModel) => summaryEvents.emit(SHOW_SUMMARY, model),
} as const;
