import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ParallaxContainer } from '#/ui/layout/ParallaxContainer';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeBackground } from '../ChallengeBackground';

type Props = PropsWithChildren<{
  background?: string;
  navSource?: string;
  headerRight?: ReactNode;
  /** They stay in place under the page, and leave it half of the window. */
  buttons?: ReactNode;
}>;

/** What the details of a challenge and of a lottery lie on. */
export const DetailsPage = ({ background, navSource, headerRight, buttons, children }: Props) => (
  <ParallaxContainer
    background={<ChallengeBackground source={background} />}
    navSource={navSource}
    headerRightComponent={() => headerRight}
    renderBottomComponent={() =>
      buttons ? (
        <ScrollView style={styles.foot} contentContainerStyle={styles.buttons}>
          {buttons}
        </ScrollView>
      ) : null
    }
  >
    <View style={styles.column}>{children}</View>
  </ParallaxContainer>
);

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_BASE },
  foot: { flexGrow: 0, flexShrink: 0, maxHeight: '50%' },
  buttons: {
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingTop: sizes.SPACING_XS,
    paddingBottom: 15,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
