import { createEmitter, createObserve } from '@/core/emitter';
import type { GuideConfig, GuideName } from './model';

export interface GuideRequest {
  name: GuideName;
  config?: GuideConfig;
}

export const SHOW_GUIDE = 'showGuide';
const emitter = createEmitter<{ [SHOW_GUIDE]: GuideRequest }>();

export const observe = createObserve(emitter, SHOW_GUIDE);

/** Shows a guide, unless this user has seen it. */
export const showGuide = (request: GuideRequest) => emitter.emit(SHOW_GUIDE, request);
