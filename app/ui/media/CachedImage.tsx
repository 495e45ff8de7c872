import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View, type ImageProps, type ImageSourcePropType } from 'react-native';
import { RequestError } from '@/api/httpClient';
import { ImageCache, type ImageSource } from './imageCache';
import { Spinner } from '@/ui/components/loading/Spinner';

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

/** Milliseconds between tries, longer each time. */
const PAUSE = { first: 2000, longest: 60_000 };

/** What the service refuses for good is not asked for again. */
const mayCome = (error: unknown) => !(error instanceof RequestError) || (error.response?.status ?? 500) >= 500;

const requestOf = ({ uri = '', path = '' }: ImageSource) => (uri ? `${uri} ${path}` : '');

/** What can be shown without waiting. */
const findAddress = ({ uri = '', key = uri }: ImageSource) =>
  ImageCache.isNetworkUri(uri) ? (ImageCache.pick(key) ?? null) : uri || null;

/** A picture of the network that is fetched once and kept on the phone. One that did not come is tried again, unseen. */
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

  const load = useEffectEvent((isWanted: () => boolean, onFailure: (error: unknown) => void) => {
    ImageCache.get(source).then(
      (address) => isWanted() && setLoaded({ request, address }),
      (error: unknown) => {
        void ImageCache.invalidate(source);
        if (!isWanted()) return;
        // The picture before it stays.
        setLoaded((old) => ({ request, address: old.address }));
        onFailure(error);
      },
    );
  });
  const tell = useEffectEvent(() => onError?.());
  const mustLoad = useEffectEvent(() => isLoading);
  useEffect(() => {
    if (!mustLoad()) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isWanted = true;
    const attempt = (pause: number) =>
      load(
        () => isWanted,
        (error) => {
          if (mayCome(error)) timer = setTimeout(attempt, pause, Math.min(2 * pause, PAUSE.longest));
          if (pause === PAUSE.first) tell();
        },
      );
    attempt(PAUSE.first);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [request]);
  if (isLoading && loadingSource === undefined) {
    return (
      <View style={[style as object, styles.loading]}>
        <Spinner color={activityIndicatorColor} />
      </View>
    );
  }
  const picture = loaded.address === null ? defaultSource : { uri: loaded.address };
  return <Image {...image} source={isLoading ? loadingSource : picture} onError={() => onError?.()} style={style} />;
}

const styles = StyleSheet.create({ loading: { alignItems: 'center', justifyContent: 'center' } });
