import type { MessageAttachment } from './model';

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

/** How large the picture or video of a message is drawn, and how wide with its words. */
export function imageMetric({ metaData }: MessageAttachment, body: string, windowWidth: number) {
  const { width: fullWidth, height: fullHeight } = metaData?.image ?? {};
  const { width, height } = imageSize(fullWidth, fullHeight, windowWidth);
  return { width, height, blockWidth: height > width && body ? windowWidth - MARGINS : width + FRAME };
}
