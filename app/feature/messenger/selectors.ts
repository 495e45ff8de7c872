import type { RootState } from '../../root/types';

/** The thread that is open on screen; null without one. */
export const currThread = ({ messenger }: RootState) => messenger.currThread;

/** Whether a new message has to wait, because the user reads older ones. */
export const shouldStashMsg = ({ messenger }: RootState) => !messenger.isLastMsgVisible;
