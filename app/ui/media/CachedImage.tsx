import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View, type ImageProps, type ImageSourcePropType } from 'react-native';
import { ImageCache, type ImageSource } from './imageCache';

interface Props extends Omit<ImageProps, 'source' | 'defaultSource' | 'onError'> {
  source?: ImageSource | null | undefined;
  /** Shown while there is no picture. */
  defaultSource?: ImageSourcePropType;
  /** Shown while the picture loads, in place of a spinner. */
  loadingSource?: ImageSourcePropType;
  activityIndicatorColor?: string;
  onError?: () => void;
}

interface Loaded {
  /** What was asked for last, and has been answered. */
  request: string;
  address: string | null;
}

const requestOf = ({ uri = '', path = '' }: ImageSource) => (uri ? `${uri} ${path}` : '');

/** What can be shown without waiting. */
const findAddress = ({ uri = '', key = uri }: ImageSource) =>
  ImageCache.isNetworkUri(uri) ? (ImageCache.pick(key) ?? null) : uri || null;

/** A picture of the network that is fetched once and kept on the phone. */
export function CachedImage({
  source: maybeSource,
  defaultSource,
  loadingSource,
  activityIndicatorColor = 'white',
  onError,
  style,
  ...image
}: Props) {
  const source = maybeSource ?? {};
  const request = requestOf(source);
  const known = findAddress(source);
  const [loaded, setLoaded] = useState<Loaded>({ request: '', address: null });
  const isLoading = loaded.request !== request;
  if (isLoading && (known !== null || request === '')) setLoaded({ request, address: known });

  const load = useEffectEvent((isWanted: () => boolean) => {
    if (!isLoading) return;
    ImageCache.get(source).then(
      (address) => isWanted() && setLoaded({ request, address }),
      () => {
        void ImageCache.invalidate(source);
        if (!isWanted()) return;
        // The picture before it stays.
        setLoaded((old) => ({ request, address: old.address }));
        onError?.();
      },
    );
  });
  useEffect(() => {
    let isWanted = true;
    load(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [request]);
  if (isLoading && loadingSource === undefined) {
    return (
      <View style={[style as object, styles.loading]}>
        <ActivityIndicator color={activityIndicatorColor} />
      </View>
    );
  }
  const picture = loaded.address === null ? defaultSource : { uri: loaded.address };
  return <Image {...image} source={isLoading ? loadingSource : picture} onError={() => onError?.()} style={style} />;
}

const styles = StyleSheet.create({ loading: { alignItems: 'center', justifyContent: 'center' } });
