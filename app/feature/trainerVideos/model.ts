import * as User from '@/base/account/selectors';
import type { VideoRecord } from '@/base/settings/model';
import type { UploadQueueItem } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';
import { VideoQuality } from '@/ui/media/videoQuality';
import { profileVideo, welcomeVideo } from '@/ui/texts/videos';
import { profileVideoActions, welcomeVideoActions } from './actions';
import type { VideoState } from './reducer';

/** In what the two kinds of video differ. */
export const videoKinds = {
  welcomeVideo: {
    name: 'welcomeVideo',
    route: 'WelcomeVideoUpload',
    actions: welcomeVideoActions,
    limits: welcomeVideo.limits,
    stored: (state: RootState) => User.own.groupSettings(state).welcomeVideo,
    /** The business, or the trainer, to which the video belongs. */
    owner: ({ user }: RootState) => user.groupID,
  },
  profileVideo: {
    name: 'profileVideo',
    route: 'ProfileVideoUpload',
    actions: profileVideoActions,
    limits: profileVideo.limits,
    stored: (state: RootState) => User.profile(state, User.signedInId(state)).coverVideo,
    owner: ({ user }: RootState) => user.userid,
  },
} as const;
export type VideoKind = (typeof videoKinds)[keyof typeof videoKinds];

export const busyRemoving = (kind: VideoKind['name']) => `removing ${kind}`;

const { READY, PROCESSING, FAILED } = VideoQuality.VIDEO_STATUSES;

/** Whether the service is still working on the video; null when its state does not tell. */
export function findProcessing(video?: VideoRecord | null): boolean | null {
  if (video?.status === PROCESSING) return true;
  return video?.status === FAILED || (video?.status === READY && Boolean(video.videoUrls)) ? false : null;
}

/** What the screen tells in place of the video; null when nothing is under way. */
export function findStatus({ processing }: VideoState, queued?: Pick<UploadQueueItem, 'failed' | 'isConverted'>) {
  if (queued?.failed) return 'failed';
  if (queued) return queued.isConverted ? 'uploading' : 'compressing';
  return processing ? 'processing' : null;
}
