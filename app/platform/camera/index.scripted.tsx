import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { CameraProps, CapturedFile } from './types';

interface Recording {
  maxDuration: number;
  finish: (file: CapturedFile) => void;
  fail: () => void;
}

/** What the camera on the screen was given, and the recording under way, which tests end. */
export const lens = {
  camera: null as CameraProps | null,
  photo: { uri: 'photo.jpg', path: 'photo.jpg', size: 9 } as CapturedFile | null,
  recording: null as Recording | null,
  stops: 0,
};

export function Camera(props: CameraProps) {
  useEffect(() => {
    lens.camera = props;
    return () => {
      lens.camera = null;
    };
  });
  useImperativeHandle(props.ref, () => ({
    takePicture: () => (lens.photo ? Promise.resolve(lens.photo) : Promise.reject(new Error('No picture'))),
    record: (maxDuration) =>
      new Promise((finish, refuse) => {
        lens.recording = { maxDuration, finish, fail: () => refuse(new Error('No recording')) };
      }),
    stopRecording: () => void (lens.stops += 1),
  }));
  return <View accessibilityLabel="Camera" style={props.style} />;
}
