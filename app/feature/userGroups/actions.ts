import { createAction } from '@reduxjs/toolkit';

export const userGroupGetList = createAction(
  'USER_GROUP_GET_LIST',
  (view?: string, start?: number, count?: number, triggerInfoJoinBlock = false) => ({
    payload: { view, start, count, triggerInfoJoinBlock },
  }),
);
