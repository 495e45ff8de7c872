import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { PhotoPage } from '@/feature/files/ui/PhotoPage';
import type { ScreenProps } from '@/navigation/model';
import { useLeave } from '@/navigation/useLeave';
import { useKept } from '@/navigation/workflow/useKept';
import { cropPicture } from '@/platform/imageCropper';
import { addProfileIcon } from '../actions';

const PIXELS = 800;

/** Takes a new profile picture, unless one was chosen, and has it cut to a circle. */
export default function ImageCropper({ params: { id, uri, onUploadCallback } }: ScreenProps<'ImageCropper'>) {
  const dispatch = useDispatch();
  const [photo, setPhoto] = useKept('photo', uri);
  const [isCropping, setCropping] = useState(false);
  const leave = useLeave();
  async function crop(whole: string): Promise<void> {
    setCropping(true);
    const picture = await cropPicture(whole, PIXELS);
    if (!picture) return setCropping(false);
    onUploadCallback?.();
    dispatch(addProfileIcon({ userid: id, ...picture }));
    leave();
  }
  return (
    <PhotoPage
      label="Profile picture"
      photo={photo}
      onChange={setPhoto}
      isBusy={isCropping}
      onCancel={leave}
      onPick={(whole) => void crop(whole)}
    />
  );
}
