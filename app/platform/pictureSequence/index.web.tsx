import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PictureSequenceProps } from './types';

const DENSITY = 2;

/** A browser shows nothing while it fetches a picture: on a canvas the last one stays until the next is there. */
export function PictureSequence({ frames, framesPerSecond, startFrame = 0, style }: PictureSequenceProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const { width, height } = StyleSheet.flatten(style) as { width: number; height: number };
  useEffect(() => {
    const pictures: HTMLImageElement[] = [];
    const find = (frame: number) => {
      const index = frame % frames.length;
      const picture = (pictures[index] ??= new Image());
      picture.src ||= (frames[index] as { uri: string }).uri;
      return picture;
    };
    let frame = startFrame;
    const timer = setInterval(() => {
      const picture = find(frame);
      find(frame + 1);
      const context = canvas.current?.getContext('2d');
      if (!picture.complete || !picture.naturalWidth || !context) return;
      context.clearRect(0, 0, width * DENSITY, height * DENSITY);
      context.drawImage(picture, 0, 0, width * DENSITY, height * DENSITY);
      frame++;
    }, 1000 / framesPerSecond);
    return () => clearInterval(timer);
  }, [frames, framesPerSecond, startFrame, width, height]);
  return <canvas ref={canvas} width={width * DENSITY} height={height * DENSITY} style={{ width, height }} />;
}
