import { useMemo } from 'react';
import { useAppSelector } from '@/ui/store';
import type { ThreadInfo } from '../../model';
import { messagesPrepToRend } from '../../shownMessages';
import { populateThreadInfo } from '../../threadKinds';

/** The conversation on screen; `passed` is what the screen was told of it. */
export function useThread(passed: ThreadInfo | undefined) {
  const stored = useAppSelector(({ messenger }) => messenger.threadInfo);
  const page = useAppSelector(({ messenger }) => messenger.messengerMessages);
  const uploader = useAppSelector((state) => state.uploader);
  const threadInfo = useMemo(
    () => populateThreadInfo({ threadInfo: stored, passedThreadInfo: passed }),
    [stored, passed],
  );
  const { messages } = useMemo(
    () => messagesPrepToRend(page, threadInfo.threadID, uploader),
    [page, threadInfo.threadID, uploader],
  );
  return { threadInfo, messages };
}
