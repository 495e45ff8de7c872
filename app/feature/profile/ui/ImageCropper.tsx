import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScreenProps } from '@/navigation/model';
import { useLeave } from '@/navigation/useLeave';
import { cropPicture } from '@/platform/imageCropper';
import { CameraCapture } from '@/ui/components/cameraControls/CameraCapture';
import { PhotoPreview } from '@/ui/components/cameraControls/PhotoPreview';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { addProfileIcon } from '../actions';

const PIXELS = 800;

/** Takes a new profile picture, unless one was chosen, and has it cut to a circle. */
export default function ImageCropper({ params: { id, uri, onUploadCallback } }: ScreenProps<'ImageCropper'>) {
  const dispatch = useDispatch();
  const [photo, setPhoto] = useState(uri);
  const [isCropping, setCropping] = useState(false);
  const leave = useLeave();
  async function crop(): Promise<void> {
    setCropping(true);
    const picture = photo ? await cropPicture(photo, PIXELS) : null;
    if (!picture) return setCropping(false);
    onUploadCallback?.();
    dispatch(addProfileIcon({ userid: id, ...picture }));
    leave();
  }
  return (
    <Portal>
      <Layer aria-label="Profile picture" style={StyleSheet.absoluteFill}>
        {photo ? (
          <PhotoPreview uri={photo} onCancel={leave} onRetake={() => setPhoto(undefined)} onPick={() => void crop()} />
        ) : (
          <CameraCapture mediaType="photo" onCancel={leave} onFinish={(taken) => setPhoto(taken.uri)} />
        )}
        <LoadingOverlay inProgress={isCropping} type={Type.Media} />
      </Layer>
    </Portal>
  );
}
