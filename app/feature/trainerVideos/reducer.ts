import { createReducer } from '@reduxjs/toolkit';
import { profileVideoActions, welcomeVideoActions, type VideoActions } from './actions';

export interface VideoState {
  /** The service has the video and is working on it. */
  processing: boolean;
}

const initialState: VideoState = { processing: false };

const createVideoReducer = ({ toggleProcessing }: VideoActions) =>
  createReducer(initialState, (builder) =>
    builder.addCase(toggleProcessing, (state, { payload }) => ({ ...state, ...payload })),
  );

export const welcomeVideoReducer = createVideoReducer(welcomeVideoActions);
export const profileVideoReducer = createVideoReducer(profileVideoActions);
