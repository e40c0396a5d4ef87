import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { H5 } from '../text/Text';
import { colors, inRow } from '../theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

type Props = Omit<TouchableProps, 'children' | 'style'> & {
  children?: ReactNode;
  testId?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
};

/** A green line to press, as wide as its text. */
export const Link = ({ children, testId, styleWrapper, styleText, ...props }: Props) => (
  <Touchable role="link" testID={testId} {...props} style={[styles.link, styleWrapper]}>
    <H5 style={[styles.text, styleText]}>{children}</H5>
  </Touchable>
);

/** A link across the whole width, in its middle unless `side` is "left". */
export const LinkButton = ({ side, styleWrapper, ...props }: Props & { side?: string }) => (
  <Link {...props} styleWrapper={[styles.row, side === 'left' && styles.rowLeft, styleWrapper]} />
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  text: { textAlign: 'center', color: colors.TEXT_GREEN },
  row: { width: '100%', ...inRow, justifyContent: 'center' },
  rowLeft: { justifyContent: 'flex-start' },
});
