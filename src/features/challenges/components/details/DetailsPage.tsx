import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ParallaxContainer } from '#/ui/layout/ParallaxContainer';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeBackground } from '../ChallengeBackground';

type Props = PropsWithChildren<{
  background?: string;
  navSource?: string;
  headerRight?: ReactNode;
  /** They stay in place under the page. */
  buttons?: ReactNode;
}>;

/** What the details of a challenge and of a lottery lie on. */
export const DetailsPage = ({ background, navSource, headerRight, buttons, children }: Props) => (
  <ParallaxContainer
    background={<ChallengeBackground source={background} />}
    navSource={navSource}
    headerRightComponent={() => headerRight}
    renderBottomComponent={() => (buttons ? <View style={styles.buttons}>{buttons}</View> : null)}
  >
    <View style={styles.column}>{children}</View>
  </ParallaxContainer>
);

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_BASE },
  buttons: {
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingTop: sizes.SPACING_XS,
    paddingBottom: 15,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
