import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { pickMedia } from '@/platform/mediaPicker';
import { uploadPhoto } from '../../actions';

/** Takes a picture from the phone's photos for one pose. */
export default function TakePhoto({ params: { date, step = 'front' } }: ScreenProps<'TakePhoto'>) {
  const dispatch = useDispatch();
  const pick = useEffectEvent(async () => {
    const fileInfo = await pickMedia({ mediaType: 'photo', maxWidth: 1200, maxHeight: 1200 });
    if (fileInfo) dispatch(uploadPhoto(date, [{ pose: step, fileInfo }]));
    dispatch(navigateBack());
  });
  useEffect(() => void pick(), []);
  return null;
}
