import { CameraView, type VideoQuality } from 'expo-camera';
import { isDevice } from 'expo-device';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { useImperativeHandle, useRef, useState } from 'react';
import { toPath } from '../files/address';
import { os } from '../os';
import type { CameraProps, CapturedFile } from './types';

const describe = (uri: string): CapturedFile => ({
  uri,
  path: toPath(uri),
  size: new File(uri).size,
});

/** Asked for a picture or video before it is open, a camera may never answer on Android, and ends the app on iOS. */
function createOpening() {
  let tell = () => {};
  const isOpen = new Promise<void>((resolve) => (tell = resolve));
  // Simulators give a picture without a camera.
  if (!isDevice) tell();
  return { isOpen, tell };
}

/** What the phone's camera sees. Permissions are asked for before it is shown. */
export function Camera({ mode, isFront, flash, quality, style, ref }: CameraProps) {
  const camera = useRef<CameraView>(null);
  const [opening] = useState(createOpening);
  useImperativeHandle(ref, () => ({
    async takePicture(width) {
      await opening.isOpen;
      const taken = await camera.current?.takePictureAsync();
      if (!taken) throw new Error('The camera took no picture');
      const picture = await ImageManipulator.manipulate(taken.uri).resize({ width }).renderAsync();
      const saved = await picture.saveAsync({ format: SaveFormat.JPEG });
      return { ...describe(saved.uri), width: saved.width, height: saved.height };
    },
    async record(maxDuration) {
      await opening.isOpen;
      const recorded = await camera.current?.recordAsync({ maxDuration, ...(os === 'ios' && { codec: 'hvc1' }) });
      if (!recorded) throw new Error('The camera recorded nothing');
      return describe(recorded.uri);
    },
    stopRecording: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      mode={mode === 'photo' ? 'picture' : 'video'}
      facing={isFront ? 'front' : 'back'}
      flash={flash}
      videoQuality={quality as VideoQuality}
      onCameraReady={opening.tell}
      style={style}
    />
  );
}
