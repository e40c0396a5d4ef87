import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { EmptyList } from '#/assets/illustrations/EmptyList';
import { H2, P } from '../text/Text';
import { colors, sizes } from '../theme/theme';

type Props = PropsWithChildren<{ picture?: ReactNode; title?: string; text?: string; style?: StyleProp<ViewStyle> }>;

/** Stands where there is nothing to show. A button comes as its child. */
export const EmptyState = ({ picture = <EmptyList />, title, text, style, children }: Props) => (
  <View style={[styles.box, style]}>
    {picture}
    {title ? <H2 style={styles.title}>{title}</H2> : null}
    {text ? <P style={styles.text}>{text}</P> : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_M, paddingTop: sizes.SPACING_L },
  title: { marginTop: sizes.SPACING_XS, textAlign: 'center' },
  text: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});
