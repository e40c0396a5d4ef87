import { Image as NativeImage, type ImageProps as NativeImageProps, type ImageSourcePropType } from 'react-native';

export type ImageProps = NativeImageProps & {
  /** Shown until there is a picture, and in place of one that can't be loaded. */
  defaultImage?: ImageSourcePropType;
};

export const Image = ({ defaultImage, ...props }: ImageProps) => (
  <NativeImage defaultSource={defaultImage as NativeImageProps['defaultSource']} {...props} />
);
