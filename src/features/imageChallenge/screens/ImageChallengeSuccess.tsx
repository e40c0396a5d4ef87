import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { endSteps, goBack, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, STATIONS } from '#/core/routes';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { ChallengePicture } from '#/features/challenges/components/ChallengePicture';
import { StepPage } from '#/ui/layout/WizardStep';
import { StationsActions } from '#/features/stations/stationsSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H2, P } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeStep, StepWithoutSubject } from '../components/ChallengeStep';
import { STEPS, type StepProps } from '../steps';

export function ImageChallengeSuccess({ item, needsRecycling }: StepProps) {
  const dispatch = useDispatch();
  const text = useText();
  // However the screen is left, also by the phone's back button.
  useEffect(() => () => void dispatch(ChallengeActions.getChallenges()), [dispatch]);
  if (!item) return <StepWithoutSubject />;
  const {
    imageChallenage: { lastCheckSuccess: success },
    commons,
  } = messages.app;

  const dropOff = () => {
    endSteps(STEPS);
    dispatch(StationsActions.setStationTypesIds(item.stationTypes));
    navigateAnotherStackWithParams(SCANNER, STATIONS);
  };

  const footer = (
    <>
      {needsRecycling && <Button onPress={dropOff}>{text(success.btn1)}</Button>}
      <Button variant={needsRecycling ? BUTTON_VARIANTS.SECONDARY : BUTTON_VARIANTS.PRIMARY} onPress={goBack}>
        {text(commons.navigation.close)}
      </Button>
    </>
  );
  return (
    <ChallengeStep title={success.header} subtitle={item.name}>
      <StepPage footer={footer}>
        <View style={styles.head}>
          <ChallengePicture source={item.image?.source} size={isSmallScreenHeight600 ? 88 : 160} />
          <H2 style={styles.title}>{item.receiptTitleNote || text(success.title)}</H2>
        </View>
        <View style={styles.notes}>
          {needsRecycling && <Note icon="recycle">{item.receiptRecycleNote || text(success.recycleNote)}</Note>}
          <Note icon="challenge">{item.receiptRewardNote || text(success.rewardNote)}</Note>
        </View>
      </StepPage>
    </ChallengeStep>
  );
}

const Note = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.note}>
    <Icon name={icon} size={24} color={colors.MAIN_GREEN_400} />
    <P style={styles.words}>{children}</P>
  </View>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: sizes.SPACING_S },
  title: { textAlign: 'center' },
  notes: {
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  note: { flexDirection: 'row', gap: sizes.SPACING_S },
  words: { flex: 1 },
});
