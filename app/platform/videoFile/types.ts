export interface VideoInfo {
  /** In seconds. */
  duration: number;
  /** As the video is seen, in pixels, however the file holds it. */
  width: number;
  height: number;
}

export interface Thumbnail {
  uri: string;
  width: number;
  height: number;
}

/** Reads and rewrites the video files of the phone. */
export interface VideoFiles {
  /** Null: nothing in the file can be shown. */
  readInfo(uri: string): Promise<VideoInfo | null>;
  makeThumbnail(uri: string): Promise<Thumbnail>;
  /** Writes a smaller file, in pixels and bits a second, and gives its address. */
  compress(uri: string, options: { width: number; height: number; bitrate: number }): Promise<string>;
  /** Writes the video as an MP4 file of the same size, and gives its address. */
  convertToMp4(uri: string): Promise<string>;
}
