import { openMessengerThread } from '@/feature/messenger/actions';
import { ThreadType } from '@/feature/messenger/model';
import type { UserGroupRecord } from './model';

/** The group as the header of its messages. */
export const toThread = (group: UserGroupRecord) => ({ ...group, type: ThreadType.groupMessage });

/** Opens what the group's people write. */
export const openGroup = (group: UserGroupRecord) => openMessengerThread(group.threadID, toThread(group));
