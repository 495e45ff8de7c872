import { FileAnswer, type Call, type OpenOperation, type Operations } from '../call';
import type { StoredFile, StoredVideo } from '../data/files';
import { pictureSize } from '../data/pictureSize';
import { number, numbers, record, Refusal, text } from '../fields';
import { privateThread } from './message';
import { findAccount } from './user';

/** Milliseconds that the service takes to prepare a new video. */
const PROCESSING_TIME = 4000;

function findFile({ data }: Pick<Call, 'data'>, id: number): StoredFile {
  const file = data.files.find(id);
  if (!file) throw new Refusal(404, `There is no file ${id}`);
  return file;
}

const fileRow = ({ content: _content, ...file }: StoredFile) => file;

/** Videos of the business, a trainer or an exercise: where each kind stands, and what tells the app that it is ready. */
function placeVideo({ data }: Call, { attachType, attachTo }: StoredFile, video: StoredVideo | null): string | null {
  const business = data.businesses.find(({ id }) => id === attachTo);
  if (attachType === 'welcomeVideo' && business) {
    business.settings.welcomeVideo = video;
    return 'refreshVideo.welcomeVideo';
  }
  if (attachType === 'profileVideo') {
    findAccount(data, attachTo).profile.coverVideo = video;
    return 'refreshVideo.profileVideo';
  }
  const exercise = data.exercises.find(attachTo);
  if (attachType === 'exerciseVideo' && exercise) {
    const { status, videoUrls: videoUrl = {}, thumbnailUrls: { hd = null } = {} } = video ?? {};
    // Lists show the smaller still.
    exercise.media = video ? { type: 'awss3', status, videoUrl, thumbnailUrl: { hd, sd: hd } } : { type: 'none' };
    exercise.videoType = video ? 'awss3' : 'none';
    exercise.version = data.clock.stamp();
    data.training.renew(exercise);
    return 'refreshVideo.exerciseVideo';
  }
  return null;
}

/** Puts a file into its thread, or into the private threads of a message to many people. */
function sendAttachment(call: Call, file: StoredFile) {
  const { data, body, user } = call;
  const threadIDs = file.attachType.startsWith('mass')
    ? numbers(record(body, 'massMessage'), 'recipients').map((id) => privateThread(call, [id]).threadID)
    : [file.attachTo];
  const picture = data.files.find(file.thumbnailID ?? file.id)?.content;
  const attachment = {
    id: file.id,
    contentType: file.contentType,
    fileName: file.fileName,
    fileToken: String(file.id),
    metaData: { image: Buffer.isBuffer(picture) ? pictureSize(picture) : undefined },
  };
  const [messageID] = threadIDs.map(
    (threadID) =>
      data.messages.addMessage({ threadID, senderID: user.id, type: 'image', body: file.notes, attachment }).messageID,
  );
  return messageID;
}

export const fileOperations: Operations = {
  /** With a size it is a picture that is wanted: of a video its still. */
  'file/GetFileUrl': (call) => {
    const file = findFile(call, number(call.body, 'id'));
    const isSized = number(call.body, 'size', null) !== null;
    return { url: call.data.files.addressOf(isSized && file.thumbnailID ? findFile(call, file.thumbnailID) : file) };
  },
  'file/getList': ({ data, body }) => ({
    files: data.files.files
      .filter(
        ({ attachType, attachTo }) => attachType === text(body, 'attachType') && attachTo === number(body, 'attachTo'),
      )
      .map(fileRow),
  }),
  'file/delete': (call) => {
    const file = findFile(call, number(call.body, 'id'));
    placeVideo(call, file, null);
    call.data.files.remove(file.id);
    return { code: 0 };
  },

  'file/upload': (call) => {
    const { data, body, user } = call;
    const attachType = text(body, 'attachType');
    const [file, extraFile] = call.files.map((upload) =>
      data.files.add({
        attachType,
        attachTo: number(body, 'attachTo', null) ?? user.id,
        userID: user.id,
        fileName: text(body, 'filename', null) ?? upload.name,
        contentType: upload.type,
        notes: text(body, 'notes', null) ?? '',
        content: upload.content,
      }),
    );
    if (!file) throw new Refusal(400, 'The upload has no file');
    if (extraFile) file.thumbnailID = extraFile.id;

    if (attachType === 'profileIcon') {
      const { profile } = findAccount(data, file.attachTo);
      profile.profileIconUrl = data.files.addressOf(file);
      profile.profileIconVersion++;
    }
    if (/^(message|massMessage)Attachment$/.test(attachType))
      return { ...fileRow(file), messageID: sendAttachment(call, file) };
    // A video's message appears with its still, which comes in a second upload and names the video.
    if (/^(message|massMessage)ThumbnailAttachment$/.test(attachType)) {
      const video = findFile(call, file.attachTo);
      video.thumbnailID = file.id;
      return { ...fileRow(file), messageID: sendAttachment(call, video) };
    }
    return fileRow(file);
  },

  'file/getVideoUploadUrl': ({ data, body, user }) => {
    const file = data.files.add({
      attachType: text(body, 'attachType'),
      attachTo: number(body, 'attachTo'),
      userID: user.id,
      contentType: text(body, 'contentType', 'video/mp4'),
      content: null,
    });
    return { uploadUrl: data.files.addressOf(file), id: file.id };
  },
  'file/finishVideoUpload': (call) => {
    const { data, user } = call;
    const file = findFile(call, number(call.body, 'id'));
    if (file.content === null) throw new Refusal(409, 'The video has not arrived');
    placeVideo(call, file, data.files.videoOf(file, 'processing'));
    setTimeout(() => {
      if (!data.files.find(file.id)) return;
      const action = placeVideo(call, file, data.files.videoOf(file));
      if (action !== null)
        data.notifications.push(user.id, {
          title: 'Your video is ready',
          body: '',
          action: { action, exerciseID: file.attachTo },
        });
    }, PROCESSING_TIME).unref();
  },
};

export const openFileOperations: Record<string, OpenOperation> = {
  /** Loaded by image views, which send no token. */
  'file/getProfileIcon': ({ data, body }) => {
    const { profileIconUrl } = findAccount(data, number(body, 'id')).profile;
    if (profileIconUrl === null) throw new Refusal(404, 'This user has no picture');
    const file = data.files.files.find((candidate) => data.files.addressOf(candidate) === profileIconUrl);
    return new FileAnswer(file?.content ?? profileIconUrl);
  },
};
