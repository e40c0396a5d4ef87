import { useEffect, useState } from 'react';
import {
  Image as NativeImage,
  type ImageProps as NativeImageProps,
  type ImageSourcePropType,
  type ImageURISource,
} from 'react-native';
import { whenOnlineAgain } from '#/platform/network/whenOnlineAgain';
import { namedPicture } from '#/platform/screenReader';

/** With "immutable", a copy of the picture is good for ever. */
export type RemotePicture = Omit<ImageURISource, 'cache'> & { cache?: ImageURISource['cache'] | 'immutable' };

export type ImageProps = Omit<NativeImageProps, 'source'> & {
  source?: ImageSourcePropType | RemotePicture;
  /** Shown until there is a picture, and in place of one that can't be loaded. */
  defaultImage?: ImageSourcePropType;
};

function toNative(source: ImageProps['source']): NativeImageProps['source'] {
  if (!source || typeof source !== 'object') return source;
  // Android can't draw an empty list, as which some services write an empty record.
  if (Array.isArray(source)) return source.length ? source : undefined;
  return { ...source, cache: source.cache === 'immutable' ? 'force-cache' : source.cache };
}

export function Image({ defaultImage, source, onError, ...props }: ImageProps) {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<number>();
  const hasFailed = failed === attempt;
  useEffect(() => (hasFailed ? whenOnlineAgain(() => setAttempt(attempt + 1)) : undefined), [hasFailed, attempt]);

  return (
    <NativeImage
      {...namedPicture(props.accessibilityLabel)}
      {...props}
      key={attempt} // A new one asks again for what the network has lost.
      defaultSource={defaultImage as NativeImageProps['defaultSource']}
      source={toNative(source)}
      onError={(event) => {
        setFailed(attempt);
        onError?.(event);
      }}
    />
  );
}
