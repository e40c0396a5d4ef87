import type { ComponentType, ReactElement } from 'react';
import {
  type ColorValue,
  type ImageProps as NativeImageProps,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { isComponent, isElement, isString } from '#/core/components/componentKind';
import { getRawImageSource, isSVGURI } from '#/core/components/imageSource';
import { isRecord } from '#/core/data/isRecord';
import type { Icon, IconName } from './Icon';
import { Image } from './Image';
import { ImageWithProgress } from './ImageWithProgress';
import { RemoteSvg } from './RemoteSvg';
import { withComponentsConfig, type ComponentsConfig } from './withComponentsConfig';

export const SOURCE_TYPES = {
  SVG_URI: 'svgUri',
  IMAGE_URI: 'imageUri',
  ICON: 'icon',
  COMPONENT: 'component',
  ELEMENT: 'element',
  RAW: 'raw',
} as const;

type SourceType = (typeof SOURCE_TYPES)[keyof typeof SOURCE_TYPES];

export type PictureSource =
  | IconName
  // Any other text is an address; the icon names above stay suggestions.
  | (string & {})
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- a drawing names the display properties it knows
  | ComponentType<any>
  | ReactElement
  | ImageSourcePropType
  | { uri?: string | null; source?: string | null; cache?: string }
  | null
  | undefined;

/** Each view takes what it knows of these. */
type Display = {
  style?: StyleProp<ViewStyle | TextStyle | ImageStyle>;
  width?: number;
  height?: number;
  aspectRatio?: number;
  resizeMode?: ImageResizeMode;
  /** Of a glyph. */
  size?: number;
  color?: ColorValue;
  /** Stands in for a photo that isn't there. */
  defaultImage?: ImageSourcePropType;
  testID?: string;
  accessibilityLabel?: string;
  /** The picture's address gives none. */
  onError?: () => void;
};

export type IllustrationProps = Display & {
  source: PictureSource;
  /** Skips the recognition of the source. */
  sourceType?: SourceType;
  isVisible?: boolean;
};

type Drawing = {
  raw: unknown;
  source: PictureSource;
  display: Display;
  IconComponent: typeof Icon;
};

/** For views that know their size by their style alone. */
const framed = ({ width, height, aspectRatio, style, ...display }: Display) => ({
  ...display,
  style: [{ width, height, aspectRatio }, style] as StyleProp<object>,
});

/** In the order in which a source is tried on them. */
const kinds: { type: SourceType; test: (raw: unknown) => boolean; draw: (drawing: Drawing) => ReactElement }[] = [
  {
    type: SOURCE_TYPES.SVG_URI,
    test: (raw) => isString(raw) && isSVGURI(raw),
    draw: ({ raw, display }) => <RemoteSvg uri={raw as string} {...framed(display)} />,
  },
  {
    type: SOURCE_TYPES.IMAGE_URI,
    test: (raw) => isString(raw) && raw.includes(':'), // "https:", "file:", a picked photo's "blob:" or "content:"
    draw: ({ raw, source, display }) => {
      const photo = { ...(isRecord(source) && source), uri: raw } as ImageURISource;
      return <ImageWithProgress {...framed(display)} source={photo} />;
    },
  },
  {
    type: SOURCE_TYPES.COMPONENT,
    test: isComponent,
    draw: ({ raw, display }) => {
      const Component = raw as ComponentType<Display>;
      return <Component {...display} />;
    },
  },
  {
    type: SOURCE_TYPES.ICON,
    test: (raw) => isString(raw) && !raw.includes('/'), // in a browser, an asset's own address has a slash
    draw: ({ raw, display, IconComponent }) => (
      <IconComponent {...display} name={raw as IconName} style={display.style as StyleProp<TextStyle>} />
    ),
  },
  { type: SOURCE_TYPES.ELEMENT, test: isElement, draw: ({ raw }) => raw as ReactElement },
  {
    type: SOURCE_TYPES.RAW,
    test: () => true,
    draw: ({ source, display }) => <Image {...framed(display)} source={source as NativeImageProps['source']} />,
  },
];

function ResolvedIllustration({
  source,
  sourceType,
  isVisible = true,
  IconComponent,
  getConfigParam: _getConfigParam,
  ...display
}: IllustrationProps & ComponentsConfig) {
  if (!isVisible) return null;
  const raw = getRawImageSource(source);
  const kind = kinds.find(({ type, test }) => (sourceType ? type === sourceType : test(raw))) ?? kinds.at(-1)!;
  return kind.draw({ raw, source, display, IconComponent });
}

/** Draws a picture, whatever it comes as: an address, a photo's file, a drawing, a glyph's name, an asset. */
export const Illustration = withComponentsConfig(ResolvedIllustration);
