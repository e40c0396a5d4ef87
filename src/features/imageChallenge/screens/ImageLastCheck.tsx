import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { readRefusal } from '#/api/rest/readRefusal';
import { isRecord } from '#/core/data/isRecord';
import { goBack } from '#/core/navigation/navigationService';
import { CHALLENGE_IMAGE_BASE_SUCCESS } from '#/core/routes';
import { useRequest } from '#/core/store/useRequest';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { StepPage } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { PHOTO_RATIO } from '#/ui/photo/stationPhoto';
import { H4 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeStep, LostStep } from '../components/ChallengeStep';
import type { StepProps } from '../steps';
import { useReplaceSteps } from '../useReplaceSteps';

/** A photo that the service turns down is rejected with the service's bare explanation. */
const reasonOf = (refusal: unknown) =>
  isRecord(refusal) && typeof refusal.text === 'string' ? refusal.text : readRefusal(refusal).message;

export function ImageLastCheck({ route: { params: { item, img, itemsCount = 1 } = {} } }: StepProps) {
  const text = useText();
  const upload = useRequest(TrophiesActions.setImageChallengeImage);
  const replaceSteps = useReplaceSteps();
  const [isSending, setIsSending] = useState(false);
  const [error, setError] = useState<string>();
  if (!item || !img) return <LostStep />;
  const { lastCheck } = messages.app.imageChallenage;

  const send = async () => {
    setIsSending(true);
    setError(undefined);
    await upload({ achievementId: item.achievementId, img, deviceUID: deviceInfo.deviceUID, itemsCount }).then(
      ({ needsRecycling }) => replaceSteps({ name: CHALLENGE_IMAGE_BASE_SUCCESS, params: { item, needsRecycling } }),
      (refusal: unknown) => {
        if (!readRefusal(refusal).isCancelled) setError(reasonOf(refusal) || text(lastCheck.failed));
      },
    );
    setIsSending(false);
  };

  const footer = (
    <>
      <FormError error={error} />
      <Button inProgress={isSending} onPress={send}>
        {text(lastCheck.send)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} disabled={isSending} onPress={goBack}>
        {text(lastCheck.retake)}
      </Button>
    </>
  );
  return (
    <ChallengeStep title={lastCheck.header} subtitle={item.name}>
      <StepPage footer={footer}>
        <Image accessibilityLabel={text(lastCheck.photo)} source={{ uri: img.uri }} style={styles.photo} />
        <H4 style={styles.count}>{text(lastCheck.count, { amount: itemsCount })}</H4>
      </StepPage>
    </ChallengeStep>
  );
}

const styles = StyleSheet.create({
  photo: {
    width: '100%',
    aspectRatio: 1 / PHOTO_RATIO,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_GREY_DARK,
  },
  count: { textAlign: 'center' },
});
