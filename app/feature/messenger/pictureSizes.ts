import type { MessengerMessage } from './model';

/** What stands beside a message's picture, across the window. */
const MARGINS = 92;
const PORTRAIT_HEIGHT = 270;
const FRAME = 8;

const fit = (width: number, height: number, room: number) =>
  height > width
    ? { width: Math.round((PORTRAIT_HEIGHT / height) * width), height: PORTRAIT_HEIGHT }
    : { width: room, height: Math.round((room / width) * height) };

/** How large the picture of a link is drawn. */
export function imageSize(width: number | null | undefined, height: number | null | undefined, windowWidth: number) {
  const room = windowWidth - MARGINS;
  return width && height ? fit(width, height, room) : { width: room, height: (room * 3) / 4 };
}

export interface ImageMetric {
  imageWidth: number;
  imageHeight: number;
  containerWidth: number;
  /** Words to a portrait stand beside it, else below. */
  containerDirection: 'row' | 'column';
  commentWidth: number;
  portrait: boolean;
  hasComment: boolean;
}

/** How a message's picture or video is drawn; null without one. */
export function imageMetric(
  { attachment, body }: Pick<MessengerMessage, 'attachment' | 'body'>,
  windowWidth: number,
): ImageMetric | null {
  if (!attachment) return null;
  const image = attachment.metaData?.image;
  const { width, height } = imageSize(image?.width, image?.height, windowWidth);
  const room = windowWidth - MARGINS;
  const portrait = Boolean(image?.width && image.height > image.width);
  const hasComment = Boolean(image && body);
  return {
    imageWidth: width,
    imageHeight: height,
    containerWidth: portrait && hasComment ? room : width + FRAME,
    containerDirection: portrait ? 'row' : 'column',
    commentWidth: portrait ? room - width : 0,
    portrait,
    hasComment,
  };
}
