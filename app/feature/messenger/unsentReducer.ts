import { createReducer } from '@reduxjs/toolkit';
import { clearData } from '@/core/actions';
import { commentSave } from '@/feature/comments/actions';
import { commentToMessage, placeOfItem } from '@/feature/comments/model';
import { messenger as words } from '@/ui/texts/messenger';
import {
  keepDraft,
  keepText,
  messengerMessageDelete,
  messengerMessageError,
  messengerMessagesSave,
  messengerUpdateId,
} from './actions';
import type { MessengerMessage } from './model';
import { findMade, placeOfThread, type UnsentText } from './unsent';

export interface UnsentState {
  /** Newest first. */
  texts: UnsentText[];
  /** What was being written and never sent, by writer and place. */
  drafts: Record<string, string>;
  /** Messages and comments that were texts from here: none of them stands for another text in the same words. */
  sent: MessengerMessage['messageID'][];
}

/** So many of them are remembered. */
const REMEMBERED = 100;

/** A request that was cut off may have reached the service all the same. */
function withoutArrived(state: UnsentState, place: string, messages: MessengerMessage[]): UnsentState {
  const sent = [...state.sent];
  // Of the same words the oldest are there first, and those that have failed last.
  const inTurn = state.texts
    .filter((text) => text.place === place)
    .reverse()
    .sort((a, b) => Number(a.failed === true) - Number(b.failed === true));
  const arrived = inTurn.filter((text) => {
    const message = findMade(text, messages, sent);
    if (message) sent.unshift(message.messageID);
    return message !== undefined;
  });
  return { ...state, texts: state.texts.filter((text) => !arrived.includes(text)), sent };
}

/** Whoever leaves, or ends the app, does not hear any more how it went. */
export const failAllTexts = (state: UnsentState): UnsentState => ({
  ...state,
  texts: state.texts.map((text) => (text.failed ? text : { ...text, failed: true })),
});

export const unsentReducer = createReducer<UnsentState>({ texts: [], drafts: {}, sent: [] }, (builder) =>
  builder
    .addCase(keepDraft, ({ drafts }, { payload: { draftID, text } }) => {
      // A group's field begins with the call to everyone by itself.
      if (['', words.atEveryone].includes(text.trim())) delete drafts[draftID];
      else drafts[draftID] = text;
    })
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
    .addCase(messengerUpdateId, (state, { payload: { oldMessageID, newMessageID } }) => {
      state.texts = state.texts.filter(({ messageID }) => messageID !== oldMessageID);
      state.sent = [newMessageID, ...state.sent].slice(0, REMEMBERED);
    })
    .addCase(messengerMessagesSave, (state, { payload: { messages = [], threadInfo } }) =>
      withoutArrived(state, placeOfThread(threadInfo.threadID), messages),
    )
    .addCase(commentSave, (state, { payload: { comments, ...item } }) =>
      withoutArrived(state, placeOfItem(item), comments.map(commentToMessage)),
    )
    .addCase(clearData, failAllTexts),
);
