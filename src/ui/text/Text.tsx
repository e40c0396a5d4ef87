import {
  Children,
  createContext,
  isValidElement,
  use,
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { Text as NativeText, StyleSheet, type ColorValue, type TextProps as NativeTextProps } from 'react-native';
import { useLanguage } from '#/i18n/messages';
import { withCapitalDots } from '#/i18n/toCapitals';
import { liveRegionProps, noteHeading, silent, Spoken } from '#/platform/screenReader';
import { LiveRegionContext, politenessOf } from '#/platform/screenReader/politeness';
import { TextPart } from '#/platform/textParts';
import { DialogName } from './DialogName';
import { roomForText, TEXT_TYPES, typeStyles, type TextType } from './textStyles';

/** A heading says so by its `role`, of which the sheets and a phone's reader hear. */
export type TextProps = Omit<NativeTextProps, 'accessibilityRole'> & {
  type?: TextType;
  color?: ColorValue;
  isVisible?: boolean;
  /** The control to draw with, for a text that moves or changes colour: the animated one. */
  component?: ComponentType<NativeTextProps>;
};

/** A phone makes capitals by its own language or by none, not by the app's. */
function useLocalizedCapitals(children: ReactNode, style: TextProps['style']) {
  const { locale } = useLanguage();
  if (locale !== 'tr' || StyleSheet.flatten(style)?.textTransform !== 'uppercase') return children;
  return Children.map(children, (child) => (typeof child === 'string' ? withCapitalDots(child, locale) : child));
}

/** Of a heading, by its size; all else is the title of a screen. A small title in a header says so by `aria-level`. */
const LEVELS: Partial<Record<TextType, number>> = {
  [TEXT_TYPES.H3]: 2,
  [TEXT_TYPES.H4]: 2,
  [TEXT_TYPES.H5]: 3,
  [TEXT_TYPES.H6]: 3,
};

/** Whether a text is a part of another one, whose lines it shares. */
const WithinText = createContext(false);

/** Nearly all texts are one string, or can be. */
function drawContent(content: ReactNode) {
  if (typeof content !== 'object') return content;
  const parts = Children.toArray(content);
  if (!parts.some(isValidElement)) return parts.join('');
  const drawn = Children.map(parts, (part) => (isValidElement(part) ? part : <TextPart>{part}</TextPart>));
  return <WithinText value>{drawn}</WithinText>;
}

/** The words of a text with those of its parts. */
function textContentOf(children: ReactNode): string {
  const words = Children.toArray(children).map((child) =>
    isValidElement<PropsWithChildren>(child) ? textContentOf(child.props.children) : String(child),
  );
  return words.join('');
}

/** Every text on a screen. The phone's font size leaves it as it is, unless `allowFontScaling` is set. */
export function Text({
  type = TEXT_TYPES.P,
  color,
  style,
  isVisible = true,
  component: Control = NativeText,
  children,
  ...props
}: TextProps) {
  const content = useLocalizedCapitals(children, style);
  const isPart = use(WithinText);
  const around = use(LiveRegionContext);
  if (!isVisible) return null;
  const isHeading = props.role === 'heading';
  const news = politenessOf(props) ?? around;
  const isEmpty = content === '' || content == null;
  const look = [typeStyles[type], color ? { color } : null, style];
  const drawn = (
    <Control
      allowFontScaling={false}
      {...(isHeading && { ref: noteHeading, 'aria-level': LEVELS[type] ?? 1 })}
      {...liveRegionProps(props)}
      {...(isEmpty && silent)}
      {...props}
      style={[!isPart && styles.block, look, roomForText(look, isPart)]}
    >
      {drawContent(content)}
    </Control>
  );
  if (!(news || isHeading) || isPart) return drawn;
  const words = textContentOf(content);
  return (
    <>
      {drawn}
      {news && <Spoken words={words} politeness={news} />}
      {isHeading && <DialogName words={words} />}
    </>
  );
}

const styles = StyleSheet.create({
  /** Else Arabic would begin at the other side, away from what it names. A phone takes the word of a text's first part. */
  block: { textAlign: 'left' },
});

export const D = (props: TextProps) => <Text type={TEXT_TYPES.D} {...props} />;
export const H1 = (props: TextProps) => <Text type={TEXT_TYPES.H1} role="heading" {...props} />;
export const H2 = (props: TextProps) => <Text type={TEXT_TYPES.H2} role="heading" {...props} />;
export const H3 = (props: TextProps) => <Text type={TEXT_TYPES.H3} role="heading" {...props} />;
export const H4 = (props: TextProps) => <Text type={TEXT_TYPES.H4} {...props} />;
/** An `H4` that names what stands below it, and a sheet. */
export const Heading = (props: TextProps) => <H4 role="heading" {...props} />;
export const H5 = (props: TextProps) => <Text type={TEXT_TYPES.H5} {...props} />;
export const H6 = (props: TextProps) => <Text type={TEXT_TYPES.H6} {...props} />;
export const P = (props: TextProps) => <Text type={TEXT_TYPES.P} {...props} />;
export const PS = (props: TextProps) => <Text type={TEXT_TYPES.PS} {...props} />;
export const FN = (props: TextProps) => <Text type={TEXT_TYPES.FN} {...props} />;
export const BTN = (props: TextProps) => <Text type={TEXT_TYPES.BTN} {...props} />;
