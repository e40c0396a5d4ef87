import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { PROFILE_STACK, TROPHY_CASES, TROPHY_DETAILS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectLoading, selectUserTrophyCase } from '#/features/challenges/challengesSelectors';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Illustration } from '#/ui/picture/Illustration';
import { lastingPicture } from '#/ui/picture/lastingPicture';
import { H3, H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const SIZE = 80;

/** The user's latest trophies in a row. */
export function TrophyCase() {
  const dispatch = useDispatch();
  const text = useText();
  const trophies = useSelect(selectUserTrophyCase);
  const isLoading = useSelect(selectLoading);
  useOnMount(() => dispatch(ChallengeActions.getUsersChallengesHistory()));

  if (isLoading) return null;
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <H3 style={styles.title}>{text(messages.app.profile.trophies.latestTitle)}</H3>
        <Touchable hitSlop={12} onPress={() => navigateAnotherStackWithParams(PROFILE_STACK, TROPHY_CASES)}>
          <H5 color={colors.MAIN_GREEN_300}>{text(messages.app.reward.tabs.exploreTab.viewAll)}</H5>
        </Touchable>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {trophies.map((item) => (
          <Touchable
            key={item.id}
            accessibilityLabel={item.name}
            onPress={() => navigate(TROPHY_DETAILS, { item, isChallenge: false })}
            style={styles.trophy}
          >
            {item.image?.source ? (
              <Illustration
                source={lastingPicture(item.image.source)}
                width={SIZE}
                height={SIZE}
                resizeMode="contain"
              />
            ) : null}
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: sizes.SPACING_S, marginTop: sizes.SPACING_M },
  heading: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: sizes.SPACING_BASE },
  title: { flex: 1 },
  strip: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  trophy: { width: SIZE, height: SIZE },
});
