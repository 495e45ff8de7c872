import { useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { files } from '@/platform/files';

interface Props extends Omit<ImageProps, 'source' | 'onError'> {
  uri: string | undefined;
}

/** A picture that was picked or taken, perhaps before a restart: its address may have ended with it. */
export function PickedImage({ uri, ...image }: Props) {
  const [found, setFound] = useState({ uri, address: uri });
  const address = found.uri === uri ? found.address : uri;
  const find = (lost: string) =>
    files.locate(lost).then(
      (now) => setFound({ uri: lost, address: now }),
      () => undefined,
    );
  return <Image {...image} source={{ uri: address }} onError={() => uri && address === uri && void find(uri)} />;
}
