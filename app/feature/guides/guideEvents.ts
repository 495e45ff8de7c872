import { createEmitter } from '../../core/emitter';
import type { GuideConfig, GuideName } from './model';

export interface GuideRequest {
  name: GuideName;
  config?: GuideConfig;
}

export const SHOW_GUIDE = 'showGuide';
export const guideEvents = createEmitter<{ [SHOW_GUIDE]: GuideRequest }>();

/** Shows a guide, unless this user has seen it. */
export const showGuide = (request: GuideRequest) => guideEvents.emit(SHOW_GUIDE, request);
