import { createAction } from '@reduxjs/toolkit';

/** Opens the comments on a tracked item. Those of a scheduled one are not loaded: there are none. */
export const openComment = createAction<{
  attachTo: number;
  /** The kind of the item. */
  commentType: string;
  attachToUser?: number;
  status?: string;
}>('COMMENT_OPEN');
