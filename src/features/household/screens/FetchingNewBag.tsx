import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { routeTo } from '#/core/navigation/navigationService';
import { HOUSEHOLD_MOVE_CONFIRM, RECYCLING_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { Heading } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { SlideFadeHandle } from '#/ui/tooltip/SlideFadeInOut';
import { selectPrivateBagAmount } from '../bagSelectors';
import { AnimatedBagIcon } from '../components/AnimatedBagIcon';
import { AnimatedControllerFade } from '../components/AnimatedControllerFade';
import type { CreationParams } from '../creationFlow';
import { HouseholdActions } from '../householdSlice';

const SHOWN_FOR = 2000;

/** Greets the bag that was just created, and goes on to it, or to the offer to fill it. */
export function FetchingNewBag({ color, root }: CreationParams & { color: string | undefined }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { key } = useRoute();
  const [hasPackages] = useState(useSelect(selectPrivateBagAmount) > 0);
  const fade = useRef<SlideFadeHandle>(null);

  useEffect(() => {
    dispatch(HouseholdActions.resetCreateHouseholdProgress(false));
    void fade.current?.animate(true);
  }, [dispatch]);

  useAfter(true, SHOWN_FOR, () => {
    // A screen that was left is still drawn while it slides away.
    const stack = navigation.getState();
    if (!stack?.routes.some((route) => route.key === key)) return;
    const next = hasPackages ? routeTo(HOUSEHOLD_MOVE_CONFIRM, { root }) : routeTo(RECYCLING_BAG);
    navigation.dispatch({ ...StackActions.replace(next.name, next.params), source: key, target: stack.key });
  });

  return (
    <View style={styles.screen}>
      <AnimatedControllerFade ref={fade} duration={1000} style={styles.content}>
        {!!color && <AnimatedBagIcon color={color} start />}
        <Heading style={styles.text}>{text(messages.app.fetchingNewBag.text)}</Heading>
      </AnimatedControllerFade>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: sizes.SPACING_M },
  content: { alignItems: 'center', gap: sizes.SPACING_M },
  text: { maxWidth: 200, color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
});
