import { createReducer } from '@reduxjs/toolkit';
import { clearData } from '@/core/actions';
import { commentSave } from '@/feature/comments/actions';
import { commentToMessage, placeOfItem } from '@/feature/comments/model';
import { keepText, messengerMessageDelete, messengerMessageError, messengerMessagesSave } from './actions';
import type { MessengerMessage } from './model';
import { placeOfThread, type UnsentText } from './unsent';

export interface UnsentState {
  /** Newest first. */
  texts: UnsentText[];
}

/** The clocks of phone and service may differ by so many milliseconds. */
const SAME_TIME = 60_000;
const timeOf = ({ sentTime }: MessengerMessage) => Date.parse(`${sentTime}Z`);

/** A request that was cut off may have reached the service all the same. */
const isAmong = (messages: MessengerMessage[], text: UnsentText) =>
  messages.some(
    (message) =>
      message.body !== '' &&
      message.body === text.body &&
      message.sender.id === text.sender.id &&
      timeOf(message) > timeOf(text) - SAME_TIME,
  );

const withoutArrived = ({ texts }: UnsentState, place: string, messages: MessengerMessage[]): UnsentState => ({
  texts: texts.filter((text) => text.place !== place || !isAmong(messages, text)),
});

/** Whoever leaves, or ends the app, does not hear any more how it went. */
export const failAllTexts = ({ texts }: UnsentState): UnsentState => ({
  texts: texts.map((text) => (text.failed ? text : { ...text, failed: true })),
});

export const unsentReducer = createReducer<UnsentState>({ texts: [] }, (builder) =>
  builder
    .addCase(keepText, (state, { payload }) => {
      state.texts.unshift(payload);
    })
    .addCase(messengerMessageError, (state, { payload: { oldMessageID } }) => {
      const text = state.texts.find(({ messageID }) => messageID === oldMessageID);
      if (text) text.failed = true;
    })
    .addCase(messengerMessageDelete, (state, { payload }) => {
      state.texts = state.texts.filter(({ messageID }) => messageID !== payload.messageID);
    })
    .addCase(messengerMessagesSave, (state, { payload: { messages = [], threadInfo } }) =>
      withoutArrived(state, placeOfThread(threadInfo.threadID), messages),
    )
    .addCase(commentSave, (state, { payload: { comments, ...item } }) =>
      withoutArrived(state, placeOfItem(item), comments.map(commentToMessage)),
    )
    .addCase(clearData, failAllTexts),
);
