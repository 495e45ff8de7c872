import { lessonPictures, lessonVideoHost, lessonVideos, sampleLesson } from '@/core/config';

export interface LessonMedia {
  /** The video's number on its host; empty for the sample. */
  token: string;
  videoUrl: { hls: string };
  thumbnailUrl: { sd: string; hd: string };
}

/** "type:number:signature" by the type. */
const known = new Map(
  lessonVideos.split(',').map((entry) => {
    const [type = '', token = '', signature = ''] = entry.trim().split(':');
    return [type, { token, signature }];
  }),
);

/** The video that goes with a habit. Without one in the settings of the build it is the sample. */
export function lessonMedia(type: string): LessonMedia {
  const video = known.get(type);
  if (!video?.token) {
    const { hls, picture } = sampleLesson;
    return { token: '', videoUrl: { hls }, thumbnailUrl: { sd: picture, hd: picture } };
  }
  const { token, signature } = video;
  const picture = (size: 'SD' | 'HD') => `${lessonPictures}/habits/${token}/v01/${size}.jpg`;
  return {
    token,
    videoUrl: { hls: `${lessonVideoHost}/external/${token}.m3u8?s=${signature}` },
    thumbnailUrl: { sd: picture('SD'), hd: picture('HD') },
  };
}
