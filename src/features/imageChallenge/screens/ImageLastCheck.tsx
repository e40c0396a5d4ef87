import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { endSteps, goBack, routeTo } from '#/core/navigation/navigationService';
import { CHALLENGE_IMAGE_BASE_SUCCESS } from '#/core/routes';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { StepPage } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { removePhoto } from '#/platform/removeDocument';
import { deviceInfo } from '#/services/deviceInfo';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { PHOTO_RATIO } from '#/ui/photo/stationPhoto';
import { H4 } from '#/ui/text/Text';
import { useRefusal } from '#/ui/useRefusal';
import { useRequest } from '#/ui/useRequest';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeStep, StepWithoutSubject } from '../components/ChallengeStep';
import { STEPS, type StepProps } from '../steps';

export function ImageLastCheck({ item, img, itemsCount = 1 }: StepProps) {
  const text = useText();
  const { lastCheck, lastCheckSuccess } = messages.app.imageChallenage;
  const { run, isRunning } = useRequest(
    TrophiesActions.setImageChallengeImage,
    () => ({ message: text(lastCheckSuccess.header), icon: 'check' }),
    item?.name,
  );
  const { refusal, showRefusal, forget } = useRefusal();
  const photo = img?.uri;
  useEffect(() => () => removePhoto(photo), [photo]);
  if (!item || !img) return <StepWithoutSubject />;

  const send = () => {
    forget();
    return run({ achievementId: item.achievementId, img, deviceUID: deviceInfo.deviceUID, itemsCount }).then(
      ({ needsRecycling }) => endSteps(STEPS, routeTo(CHALLENGE_IMAGE_BASE_SUCCESS, { item, needsRecycling })),
      showRefusal,
    );
  };

  const unknown = refusal && !refusal.isOffline && text(lastCheck.failed);
  const footer = (
    <>
      <FormError error={refusal?.text || refusal?.message || unknown || undefined} />
      <Button isIrreversible inProgress={isRunning} onPress={send}>
        {text(lastCheck.send)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} disabled={isRunning} onPress={goBack}>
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
