import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage } from '@/ui/media/CachedImage';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { buildPhotoSource } from '../model';

interface Props {
  id: number;
  /** Whose photo it is; that of the user whose account is shown when absent. */
  userID?: number;
  style: StyleProp<ImageStyle>;
}

/** A progress photo, small. */
export function PhotoThumbnail({ id, userID, style }: Props) {
  const shown = useAppSelector((state) => User.openAccountId(state));
  const Authorization = useAppSelector(User.auth);
  return <CachedImage source={buildPhotoSource(userID ?? shown, { Authorization }, id)} style={style} />;
}
