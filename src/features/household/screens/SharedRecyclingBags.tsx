import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { SharedBags } from '#/assets/illustrations/SharedBags';
import { navigate } from '#/core/navigation/navigationService';
import { CREATE_RECYCLING_BAG } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { shade } from '#/ui/shade';
import { H2, P } from '#/ui/text/Text';
import { circle, isSmallScreenHeight600, isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { useBetaTitle, type CreationParams } from '../creationFlow';

const { shareRecyclingBags, commons } = messages.app;

/** Tells what a shared bag is, before the user creates one. */
export function SharedRecyclingBags({ isShowBetaHousehold, root }: CreationParams) {
  const text = useText();
  useBetaTitle(shareRecyclingBags.headerTitle, isShowBetaHousehold);
  return (
    <View style={styles.screen}>
      <ScrollContainer tabIndex={0} contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <AnimatedCircles />
          <View style={styles.bags}>
            <SharedBags />
          </View>
        </View>
        <H2 style={styles.title}>{text(shareRecyclingBags.title)}</H2>
        <P style={styles.text}>{text(shareRecyclingBags.text)}</P>
      </ScrollContainer>
      <View style={styles.buttons}>
        <Button onPress={() => navigate(CREATE_RECYCLING_BAG, { isShowBetaHousehold, root })}>
          {text(commons.navigation.continue)}
        </Button>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => IntercomService.openIntroHouseholdArticle()}>
          {text(commons.learnMore)}
        </Button>
      </View>
    </View>
  );
}

const OUTER = 144;
const INNER = 104;

/** Two circles that pulse behind a picture. They are scaled, so that nothing is laid out anew. */
export function AnimatedCircles() {
  const pulse = useSharedValue(0);
  useEffect(() => pulse.set(withRepeat(withTiming(1, { duration: 1000 }), -1, true)), [pulse]);
  const both = useAnimatedStyle(() => ({ opacity: interpolate(pulse.value, [0, 1], [0.3, 1]) }));
  const outer = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(pulse.value, [0, 1], [104 / OUTER, 1]) }],
  }));
  const inner = useAnimatedStyle(() => ({ transform: [{ scale: interpolate(pulse.value, [0, 1], [90 / INNER, 1]) }] }));
  return (
    <Animated.View style={[styles.frame, both]}>
      <Animated.View style={[styles.outer, outer]} />
      <Animated.View style={[styles.inner, inner]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: isSmallScreenHeightBase ? 'flex-start' : 'center',
    paddingHorizontal: sizes.SPACING_M,
  },
  picture: { width: 210, height: 173, ...centred, marginTop: isSmallScreenHeight600 ? 0 : 41 },
  bags: { position: 'absolute', top: -25 },
  title: { maxWidth: 200, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  text: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
  buttons: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  frame: centred,
  outer: { ...circle(OUTER), backgroundColor: shade(colors.BACKGROUND_CONFIRM_LIGHT, 0.6) },
  inner: { ...circle(INNER), position: 'absolute', backgroundColor: shade(colors.BACKGROUND_CONFIRM_LIGHT, 0.3) },
});
