import { createAction } from '@reduxjs/toolkit';

// The trainer's picture that floats over a client's screens.

/** A screen holds it back … */
export const holdTalkingHead = createAction('TalkingHeaderShowRequest');
/** … and lets it come again. The type texts say the opposite since ever. */
export const releaseTalkingHead = createAction('TalkingHeaderHideRequest');
export const talkingHeadPosition = createAction<number>('talkingHeadPosition');
