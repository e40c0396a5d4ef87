import {
  Image as NativeImage,
  type ImageProps as NativeImageProps,
  type ImageSourcePropType,
  type ImageURISource,
} from 'react-native';

/** With "immutable", a copy of the picture is good for ever. */
export type RemotePicture = Omit<ImageURISource, 'cache'> & { cache?: ImageURISource['cache'] | 'immutable' };

export type ImageProps = Omit<NativeImageProps, 'source'> & {
  source?: ImageSourcePropType | RemotePicture;
  /** Shown until there is a picture, and in place of one that can't be loaded. */
  defaultImage?: ImageSourcePropType;
};

function toNative(source: ImageProps['source']): NativeImageProps['source'] {
  if (!source || typeof source !== 'object' || Array.isArray(source)) return source;
  return { ...source, cache: source.cache === 'immutable' ? 'force-cache' : source.cache };
}

export const Image = ({ defaultImage, source, ...props }: ImageProps) => (
  <NativeImage defaultSource={defaultImage as NativeImageProps['defaultSource']} source={toNative(source)} {...props} />
);
