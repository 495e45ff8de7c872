import { createAction } from '@reduxjs/toolkit';
import type { CustomTag } from './model';

export const saveList = createAction('USER_TAG_SAVE_LIST', (data: CustomTag[]) => ({ payload: { data } }));

/** Shows the tags of a client. */
export const openUserTag = createAction('USER_TAG_OPEN', (id: number) => ({ payload: { id } }));
/** Loads the tags that the business has defined. */
export const getUserTagList = createAction('USER_TAG_GET_LIST', () => ({ payload: {} }));
