import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GradientBox } from '../GradientBox';
import { ScreenHeader } from '../header/ScreenHeader';
import { ScrollContainer } from './ScrollContainer';
import { colors, sizes } from '../theme/theme';

/** A screen under a wizard's header. */
export const WizardStep = ({
  children,
  subtitle = '',
  ...header
}: PropsWithChildren<ComponentProps<typeof ScreenHeader>>) => (
  <View style={styles.fill}>
    <ScreenHeader {...header} subtitle={subtitle} />
    <View style={styles.fill}>{children}</View>
  </View>
);

type PageProps = PropsWithChildren<{ footer: ReactNode; style?: StyleProp<ViewStyle> }>;

/** What scrolls, with the buttons that stay at its lower edge. */
export const StepPage = ({ children, footer, style }: PageProps) => (
  <View style={styles.fill}>
    <ScrollContainer keyboardAware contentContainerStyle={[styles.page, style]}>
      {children}
    </ScrollContainer>
    <StepFooter>{footer}</StepFooter>
  </View>
);

/** The buttons below something that scrolls, which fades out above them. */
export const StepFooter = ({ children }: PropsWithChildren) => (
  <GradientBox locations={[0, 0.25]} style={styles.footer}>
    {children}
  </GradientBox>
);

const FADE = sizes.SPACING_M;

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  page: {
    gap: sizes.SPACING_M,
    paddingTop: sizes.SPACING_M,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingBottom: 2 * FADE,
  },
  footer: { gap: sizes.SPACING_XS, marginTop: -FADE, paddingTop: FADE },
});
