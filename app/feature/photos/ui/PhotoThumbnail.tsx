import type { ImageStyle, StyleProp } from 'react-native';
import { useClientID } from '@/navigation/useClientID';
import { CachedImage } from '@/ui/media/CachedImage';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { buildPhotoSource } from '../model';

interface Props {
  id: number;
  /** Whose photo it is, if not the screen's. */
  userID?: number;
  style: StyleProp<ImageStyle>;
}

/** A progress photo, small. */
export function PhotoThumbnail({ id, userID, style }: Props) {
  const shown = useClientID();
  const Authorization = useAppSelector(User.auth);
  return <CachedImage source={buildPhotoSource(userID ?? shown, { Authorization }, id)} style={style} />;
}
