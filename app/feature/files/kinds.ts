import { sendExerciseVideo } from '@/feature/exercises/sendVideo';
import { sendMessageFile } from '@/feature/messenger/sendFile';
import { sendProfilePicture } from '@/feature/profile/sendPicture';
import { sendTrainerVideo } from '@/feature/trainerVideos/sendVideo';
import { sendAttachment } from './sendAttachment';
import type { SendFile, UploadType } from './uploadModel';

/** Who sends which kind of file. */
export const senders: Record<UploadType, SendFile> = {
  messenger: sendMessageFile,
  welcomeVideo: sendTrainerVideo('welcomeVideo'),
  profileVideo: sendTrainerVideo('profileVideo'),
  exerciseVideo: sendExerciseVideo,
  userAttachment: sendAttachment,
  profileIcon: sendProfilePicture,
};
