import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { GroupLevel } from '@/feature/profile/model';
import { useIsOnTop } from '@/navigation/focusEvents';
import { useAppSelector } from '@/ui/store';
import { getGroupNotification, setGroupNotification } from '../../actions';

/** How much of the group with this thread notifies the user. */
export function useGroupLevel(threadId: number) {
  const dispatch = useDispatch();
  const last = useAppSelector((state) => state.userProfile.groupNotification);
  const level = last?.threadId === threadId ? last : null;
  // A notification may have opened another group above, and a restart leaves none.
  const isMissing = useIsOnTop() && !level;
  useEffect(() => {
    if (isMissing) dispatch(getGroupNotification({ threadId }));
  }, [dispatch, isMissing, threadId]);
  return {
    level: level?.notification,
    choose: (notification: GroupLevel) => dispatch(setGroupNotification({ threadId, notification })),
  };
}
