import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { IMAGE_RECYCLING } from '#/core/constants';
import { isSameId } from '#/core/data/isSameId';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { JOURNEY_STACK, TROPHY_DETAILS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsTriggerChallengeModalVisible, selectTriggerChallengeId } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { ListLoader } from '#/ui/ListLoader';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { DismissButton } from '#/ui/sheet/DismissButton';
import { Heading, PS } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import { challengeOf } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import { selectChallengesAndLotteries, selectLoadingChallengesAndLotteries } from '../combinedSelectors';
import { selectRefusalOf } from '../trophiesSelectors';
import { TrophiesActions } from '../trophiesSlice';
import { useFetchedChallenges } from '../useFetchedChallenges';
import { useStartChallenge } from '../useStartChallenge';
import { ChallengePicture } from './ChallengePicture';
import { TriggerChallengeError } from './TriggerChallengeError';

/** Offers the challenge that a scanned code belongs to. The scanner waits while its flag is up. */
export function TriggerChallengeBottomSheet() {
  const dispatch = useDispatch();
  const text = useText();
  const isVisible = useSelect(selectIsTriggerChallengeModalVisible);
  const challengeId = useSelect(selectTriggerChallengeId);
  const refusal = useSelect(selectRefusalOf, challengeId);
  const item = useSelect(selectChallengesAndLotteries).find(({ id }) => isSameId(id, challengeId));
  const challenge = item && challengeOf(item);
  const isAwaited = useSelect(selectLoadingChallengesAndLotteries) && !item && !refusal;
  // It may be newer than the list, or the list still on its way.
  useFetchedChallenges(isVisible && !item);

  // Here, for a refusal takes the place of what the sheet shows.
  const { start, isRunning } = useStartChallenge();
  const isStarting = useRef(false);

  function hide() {
    isStarting.current = false;
    dispatch(ScannerActions2.setIsTriggerChallengeModalVisible(false));
  }
  async function onStart(challenge: ChallengeRecord) {
    isStarting.current = true;
    if (!(await start(challenge, () => isStarting.current))) return;
    hide();
    if (challenge.trophyType !== IMAGE_RECYCLING) {
      navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item: challenge, isChallenge: true });
    }
  }
  function onClose() {
    hide();
    if (refusal) dispatch(TrophiesActions.validateTrophyError({ error: null }));
  }

  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      accessibilityLabel={challenge?.name || text(messages.app.challenges.screen.title)}
      onClose={onClose}
    >
      {isAwaited ? (
        <ListLoader />
      ) : refusal || !challenge?.levelsData.length ? (
        <TriggerChallengeError trophyValidationStatusError={refusal} />
      ) : (
        <ModalContent {...{ challenge, isRunning }} onStart={() => onStart(challenge)} />
      )}
      <DismissButton onPress={hide}>{text(messages.app.commons.navigation.close)}</DismissButton>
    </BottomModalWithContainer>
  );
}

type ContentProps = { challenge: ChallengeRecord; isRunning: boolean; onStart: () => Promise<void> };

function ModalContent({ challenge, isRunning, onStart }: ContentProps) {
  const text = useText();
  const [level] = challenge.levelsData;

  return (
    <View style={styles.content}>
      <ChallengePicture source={level?.image?.source} size={isSmallScreenHeight600 ? 160 : 240} />
      <Heading style={styles.title}>{level?.name}</Heading>
      <PS style={styles.description}>{level?.description}</PS>
      <Button inProgress={isRunning} onPress={onStart}>
        {text(messages.app.commons.navigation.continue)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center' },
  title: { marginTop: sizes.SPACING_BASE, textAlign: 'center' },
  description: {
    alignSelf: 'center',
    maxWidth: 270,
    marginTop: sizes.SPACING_XS,
    marginBottom: sizes.SPACING_BASE,
    textAlign: 'center',
  },
});
