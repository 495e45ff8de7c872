import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { openCamera } from './openCamera.web';
import type { CameraProps, CapturedFile } from './types';

const TYPES = ['video/mp4;codecs=avc1.42E01E,opus', 'video/mp4', 'video/webm'];

const describe = (content: Blob): CapturedFile => {
  const uri = URL.createObjectURL(content);
  return { uri, path: uri, size: content.size };
};

async function takePicture(video: HTMLVideoElement, width: number): Promise<CapturedFile> {
  if (!video.videoWidth) await new Promise((resolve) => video.addEventListener('loadeddata', resolve, { once: true }));
  const height = Math.round((width * video.videoHeight) / video.videoWidth);
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')?.drawImage(video, 0, 0, width, height);
  return { ...describe(await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })), width, height };
}

/** What the computer's camera sees. It has no flash. */
export function Camera({ mode, isFront, style, ref }: CameraProps) {
  const view = useRef<HTMLVideoElement>(null);
  const stream = useRef<Promise<MediaStream>>(null);
  const recorder = useRef<MediaRecorder>(null);
  const hasSound = mode === 'video';
  useEffect(() => {
    const opened = openCamera(isFront, hasSound);
    stream.current = opened;
    void opened.then((source) => {
      if (view.current && stream.current === opened) view.current.srcObject = source;
    });
    return () => void opened.then((source) => source.getTracks().forEach((track) => track.stop()));
  }, [isFront, hasSound]);
  useImperativeHandle(ref, () => ({
    takePicture: (width) =>
      view.current ? takePicture(view.current, width) : Promise.reject(new Error('The camera is closed')),
    async record(maxDuration) {
      const source = await stream.current;
      if (!source) throw new Error('There is no camera');
      const recording = new MediaRecorder(source, {
        mimeType: TYPES.find((type) => MediaRecorder.isTypeSupported(type)),
      });
      recorder.current = recording;
      const parts: Blob[] = [];
      recording.ondataavailable = ({ data }) => parts.push(data);
      const timer = setTimeout(() => recording.stop(), maxDuration * 1000);
      await new Promise((resolve) => {
        recording.onstop = resolve;
        recording.start();
      });
      clearTimeout(timer);
      return describe(new Blob(parts, { type: recording.mimeType.replace(/;.*/, '') }));
    },
    stopRecording: () => recorder.current?.state === 'recording' && recorder.current.stop(),
  }));
  return (
    <View style={style}>
      <video
        ref={view}
        autoPlay
        muted
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'cover', transform: isFront ? 'scaleX(-1)' : undefined }}
      />
    </View>
  );
}
