import { StyleSheet, View } from 'react-native';
import { LockDrawing } from '#/assets/illustrations/challengeDrawings';
import { formatDateMMMMD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';
import { openWebLink } from '#/services/links/openWebLink';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { DismissButton } from '#/ui/sheet/DismissButton';
import { useLastGiven } from '#/core/components/useLastGiven';
import { Heading, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { ChallengeRecord } from '../challengesSlice';
import { getIntervalLocal } from '../getIntervalLocal';
import { ChallengePicture } from './ChallengePicture';
import { LightButton } from './details/LightButton';

type Props = {
  /** The sheet is up while there is one. */
  challengeInfo: ChallengeRecord | undefined;
  /** Runs once for each showing, however it is closed, and has to take the challenge away. */
  onClose: () => void;
};

/** Tells why a challenge can't be entered now. */
export function LockedChallengePopup({ challengeInfo, onClose }: Props) {
  const text = useText();
  const challenge = useLastGiven(challengeInfo);
  if (!challenge) return null;

  const title = text(messages.app.challengeLocked.modal.title);
  const { imageInactive, lockedStateCtaLink, lockedStateCtaTitle } = challenge;
  return (
    <BottomModalWithContainer
      isVisible={Boolean(challengeInfo)}
      dismissOnPanDown={false}
      onClose={() => challengeInfo && onClose()}
    >
      <View style={styles.picture}>
        <ChallengePicture source={imageInactive?.source} size={60} />
        <View style={styles.lock}>
          <LockDrawing width={30} height={30} />
        </View>
      </View>
      <Heading style={styles.title}>{title}</Heading>
      <Reason challenge={challenge} />
      {lockedStateCtaLink ? (
        <LightButton buttonText={lockedStateCtaTitle} onPress={() => openWebLink(lockedStateCtaLink)} />
      ) : null}
      <DismissButton onPress={() => onClose()}>{text(messages.app.commons.navigation.close)}</DismissButton>
    </BottomModalWithContainer>
  );
}

function Reason({ challenge }: { challenge: ChallengeRecord }) {
  const text = useText();
  const date = useInLanguage(formatDateMMMMD)(challenge.extraInfo.unlockDate);
  const { intervalLocalAdj, intervalLocal } = useInLanguage(getIntervalLocal)(challenge.typeInterval);
  const { byScan, later } = messages.app.challengeLocked.modal;
  const ownWords =
    challenge.extraInfo.isLocked && date
      ? text(messages.app.challenge.AlreadyCompleted, {
          intervalTypeAdj: intervalLocalAdj,
          intervalType: intervalLocal,
          date,
        })
      : text(challenge.blockBeforeScan ? byScan : later);
  return <PS style={styles.reason}>{challenge.unlockDescription || ownWords}</PS>;
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginVertical: sizes.SPACING_S },
  lock: { position: 'absolute', right: -10, bottom: -4 },
  title: { textAlign: 'center' },
  reason: { marginTop: scale(8), marginBottom: scale(16), color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
});
