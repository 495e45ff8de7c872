import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '@/ui/components/Touchable';
import { buttonIcons } from '@/ui/media/buttonIcons';
import { CachedImage } from '@/ui/media/CachedImage';
import { ImageCache } from '@/ui/media/imageCache';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { loadMessagePicture } from '../../actions';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props {
  /** Of the attachment. */
  id: number;
  size: number;
  /** The picture's name in the cache. */
  fileToken: string | undefined;
  onLoad?: () => void;
}

/** Fills its frame with the picture of an attachment, which is fetched once. */
export function MessengerImage({ id, size, fileToken = String(id), onLoad }: Props) {
  const dispatch = useDispatch();
  const address = useAppSelector(({ messagePictures }) => messagePictures[id]);
  const [isBroken, setBroken] = useState(false);
  const load = useEffectEvent(() => {
    if (!ImageCache.pick(fileToken)) dispatch(loadMessagePicture(id, size));
  });
  useEffect(() => load(), [id, size, fileToken]);

  if (isBroken || address === null) {
    const retry = () => {
      setBroken(false);
      dispatch(loadMessagePicture(id, size));
    };
    return (
      <View style={styles.frame}>
        <Touchable accessibilityLabel="Load the picture again" onPress={retry}>
          <Image source={buttonIcons.reload} style={styles.reload} />
        </Touchable>
      </View>
    );
  }
  const uri = ImageCache.pick(fileToken) ?? address;
  return (
    <View style={styles.frame}>
      {uri ? (
        <CachedImage
          source={{ uri, key: fileToken }}
          onLoad={() => onLoad?.()}
          onError={() => setBroken(true)}
          style={styles.picture}
        />
      ) : (
        <Spinner color={colors.white} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.lightGray3 },
  picture: { width: '100%', height: '100%' },
  reload: { width: 48, height: 48 },
});
