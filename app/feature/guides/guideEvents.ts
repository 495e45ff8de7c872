import { useContext } from 'react';
import { ScreenContext } from '@/ui/components/screenContext';
import { createEmitter, createObserve } from '@/core/emitter';
import type { GuideConfig, GuideName } from './model';

export interface GuideRequest {
  name: GuideName;
  config?: GuideConfig;
  /** The key of the route that it points at; null outside all screens. */
  screen: string | null;
}

export const SHOW_GUIDE = 'showGuide';
const emitter = createEmitter<{ [SHOW_GUIDE]: GuideRequest }>();

export const observe = createObserve(emitter, SHOW_GUIDE);

/** For a screen: shows a guide that points at it, unless this user has seen it. */
export function useShowGuide() {
  const { key } = useContext(ScreenContext);
  return (request: Omit<GuideRequest, 'screen'>) => emitter.emit(SHOW_GUIDE, { ...request, screen: key });
}
