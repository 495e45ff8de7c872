import { createReducer } from '@reduxjs/toolkit';
import { profileVideoActions, welcomeVideoActions, type VideoActions } from './actions';

export interface VideoState {
  /** The service has the video and is working on it. */
  processing: boolean;
  /** The file is being prepared for its upload. */
  compressing: boolean;
  /** The video is being removed. */
  inProgress: boolean;
}

const initialState: VideoState = { processing: false, compressing: false, inProgress: false };

const createVideoReducer = ({ toggleProcessing, toggleCompressing, showActivityIndicator }: VideoActions) =>
  createReducer(initialState, (builder) =>
    builder
      .addCase(toggleProcessing, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(toggleCompressing, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(showActivityIndicator, (state, { payload }) => ({ ...state, ...payload })),
  );

export const welcomeVideoReducer = createVideoReducer(welcomeVideoActions);
export const profileVideoReducer = createVideoReducer(profileVideoActions);
