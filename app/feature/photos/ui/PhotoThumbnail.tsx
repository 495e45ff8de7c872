import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage } from '@/ui/media/CachedImage';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { buildPhotoSource } from '../model';

/** A progress photo of the user whose account is shown, small. */
export function PhotoThumbnail({ id, style }: { id: number; style: StyleProp<ImageStyle> }) {
  const userID = useAppSelector((state) => User.openAccountId(state));
  const Authorization = useAppSelector(User.auth);
  return <CachedImage source={buildPhotoSource(userID, { Authorization }, id)} style={style} />;
}
