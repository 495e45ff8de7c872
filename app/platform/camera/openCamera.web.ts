/** Stands before the lens of a computer without a camera. */
const SAMPLE = '/service/media/greeting.mp4';

async function playSample(): Promise<MediaStream> {
  const sample = Object.assign(document.createElement('video'), { src: SAMPLE, loop: true, muted: true });
  await sample.play();
  return (sample as HTMLVideoElement & { captureStream(): MediaStream }).captureStream();
}

/** What the computer's camera sees, and hears. */
export async function openCamera(isFront: boolean, hasSound: boolean): Promise<MediaStream> {
  const isUpright = innerHeight > innerWidth;
  try {
    return await navigator.mediaDevices.getUserMedia({
      audio: hasSound,
      video: { facingMode: isFront ? 'user' : 'environment', aspectRatio: isUpright ? 9 / 16 : 16 / 9 },
    });
  } catch {
    return playSample();
  }
}
