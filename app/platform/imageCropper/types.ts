export interface CroppedPicture {
  uri: string;
  /** Such as "image/jpeg". */
  contentType: string;
}

/**
 * Lets the user move, enlarge and turn a picture below a circle, and cuts it to a square of that many pixels. Null: the
 * user left without it, or the picture could not be read.
 */
export type CropPicture = (uri: string, pixels: number) => Promise<CroppedPicture | null>;
