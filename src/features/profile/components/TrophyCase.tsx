import { ScrollView, StyleSheet, View } from 'react-native';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { PROFILE_STACK, TROPHY_CASES, TROPHY_DETAILS } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectUserTrophyCase } from '#/features/challenges/challengesSelectors';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H3, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const SIZE = 80;
/** Of the loader, which is a little higher. */
const ROW_HEIGHT = 84;

/** The user's latest trophies in a row. */
export function TrophyCase() {
  const text = useText();
  const trophies = useSelect(selectUserTrophyCase);
  const fetched = useFetched(ChallengeActions.getUsersChallengesHistory, { eachVisit: true });

  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <H3 style={styles.title}>{text(messages.app.profile.trophies.latestTitle)}</H3>
        <Touchable onPress={() => navigateAnotherStackWithParams(PROFILE_STACK, TROPHY_CASES)}>
          <H5 color={colors.MAIN_GREEN_300}>{text(messages.app.reward.tabs.exploreTab.viewAll)}</H5>
        </Touchable>
      </View>
      {trophies.length ? (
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
                  source={immutablePicture(item.image.source)}
                  width={SIZE}
                  height={SIZE}
                  resizeMode="contain"
                />
              ) : null}
            </Touchable>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.placeholder}>
          <ListPlaceholder isSmall {...fetched} style={styles.notLoaded}>
            <PS color={colors.TEXT_GREY_LIGHT}>{text(messages.app.challenges.noTrophies)}</PS>
          </ListPlaceholder>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: sizes.SPACING_S, marginTop: sizes.SPACING_M },
  heading: { ...inRow, gap: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_BASE },
  title: { flex: 1 },
  strip: { minHeight: ROW_HEIGHT, gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  trophy: { width: SIZE, height: SIZE },
  placeholder: { minHeight: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: sizes.SPACING_BASE },
  notLoaded: { padding: 0, paddingTop: 0 },
});
