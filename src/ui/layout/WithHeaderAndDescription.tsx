import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H2, P } from '../text/Text';
import { isSmallScreenHeightBase, moderateScale, scale, verticalScale } from '../theme/scaling';
import { centred, colors, inRow } from '../theme/theme';
import { ScrollContainer } from './ScrollContainer';

/** Small enough on a low screen for the first button to be in view. */
const PICTURE = scale(isSmallScreenHeightBase ? 120 : 200);

type Props = {
  image?: PictureSource;
  header?: string;
  description?: string;
  align?: 'center' | 'left';
  bgColor?: string;
  /** Shows where the page is pulled down past its top. */
  bgColorHeader?: string;
  paddingTop?: number;
  /** Pushes the children down to the screen's end. */
  filled?: boolean;
  /** Follows the description. */
  componentAfter?: ComponentType;
  children?: ReactNode;
  /** Stays in place while the rest scrolls. */
  outerChildren?: ReactNode;
  styleDescription?: StyleProp<TextStyle>;
  styleScrollViewContent?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<ImageStyle>;
};

/** A whole screen with something to say: a picture, a heading, a text, then what the user can do. */
export function WithHeaderAndDescription({
  image,
  header,
  description,
  align = 'center',
  bgColor,
  bgColorHeader,
  paddingTop = 0,
  filled = false,
  componentAfter: ComponentAfter,
  children,
  outerChildren,
  styleDescription,
  styleScrollViewContent,
  styleIcon,
}: Props) {
  const isLeft = align === 'left';
  const background = bgColor ? { backgroundColor: bgColor } : null;
  return (
    <View style={[styles.screen, { paddingTop: verticalScale(paddingTop) }]}>
      <ScrollContainer
        // With the buttons outside, the keyboard has no other way to scroll it.
        tabIndex={outerChildren ? 0 : undefined}
        style={background}
        hiddenBackgroundColorTop={bgColorHeader}
        contentContainerStyle={[styles.column, background, isLeft && styles.columnLeft, styleScrollViewContent]}
      >
        {image ? (
          <View style={styles.imageRow}>
            <Illustration source={image} style={[styles.image, styleIcon]} />
          </View>
        ) : null}
        {header ? <H2 style={[styles.header, isLeft && styles.textLeft]}>{header}</H2> : null}
        {description ? (
          <P style={[styles.description, styleDescription, isLeft && styles.textLeft]}>{description}</P>
        ) : null}
        {ComponentAfter && <ComponentAfter />}
        <View style={styles.content}>
          {filled && <View style={styles.spacer} />}
          {children}
        </View>
      </ScrollContainer>
      {outerChildren}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%', backgroundColor: colors.BACKGROUND_WHITE },
  column: {
    width: '100%',
    minHeight: '100%',
    ...centred,
    paddingHorizontal: 24,
    paddingVertical: verticalScale(24),
  },
  columnLeft: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  imageRow: {
    width: '100%',
    ...inRow,
    justifyContent: 'center',
    paddingHorizontal: moderateScale(16),
  },
  image: { width: PICTURE, height: PICTURE, marginVertical: isSmallScreenHeightBase ? 16 : 40 },
  header: { marginBottom: 8, textAlign: 'center' },
  description: { marginBottom: 16, textAlign: 'center' },
  textLeft: { textAlign: 'left' },
  spacer: { flex: 1 },
  content: { flexGrow: 1, width: '100%' },
});
