import { useState } from 'react';
import * as User from '@/base/account/selectors';
import type { Quality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';

/** Stays as it was at first: another connection on the way must not begin the video anew. */
export function useVideoQuality(): Quality {
  const now = useAppSelector(User.videoQuality);
  const [quality] = useState(now);
  return quality;
}
