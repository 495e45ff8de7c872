import { sendVideo } from '@/feature/files/sendVideo';
import type { SendFile } from '@/feature/files/uploadModel';
import { videoKinds } from './model';

export const sendTrainerVideo =
  (kind: keyof typeof videoKinds): SendFile =>
  (file, _store, services) => {
    const follow = () => [videoKinds[kind].actions.toggleProcessing(true)];
    return sendVideo(file, { attachType: kind, owner: file.attachTo, follow }, services);
  };
