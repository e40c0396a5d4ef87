import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { HomeTogether } from '#/assets/illustrations/HomeTogether';
import { selectIsShowBetaHousehold } from '#/core/appInfo/accessLevels';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate } from '#/core/navigation/navigationService';
import { SHARED_RECYCLING_BAGS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BetaTag } from '#/ui/header/BetaTag';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { H2, P } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { DismissButton } from '#/ui/sheet/DismissButton';

const { title, desc } = messages.app.household.introHouseholdModal;

const noDragBar = () => null;

/** Tells of shared bags, once on each phone. */
function IntroducingHouseholdSheet({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const isShowBetaHousehold = useSelect(selectIsShowBetaHousehold);
  const answer = () => dispatch(AppSettingsActions.setIntroducingHouseholdModalWasShown(true));

  function start() {
    navigate(SHARED_RECYCLING_BAGS, { isShowBetaHousehold });
    answer();
  }

  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      onClose={() => isVisible && answer()}
      handleComponent={noDragBar}
      styleContainer={styles.panel}
    >
      <HomeTogether width={windowWidth} height={0.56 * windowWidth} />
      <View style={styles.content}>
        {isShowBetaHousehold && <BetaTag />}
        <H2 style={styles.title}>{text(title)}</H2>
        <P style={styles.description}>{text(desc)}</P>
        <Button
          onPress={start}
          analyticsEvent={ANALYTICS_EVENTS.HOUSEHOLD_START_FIRST_TIME_FLOW}
          analyticsEventPayload={{ origin: 'recycling bag' }}
        >
          {text(messages.app.introducingHouseholdModal.button)}
        </Button>
        <DismissButton testId={testID.IntroducingHousehold_btn_close} onPress={answer}>
          {text(messages.app.commons.navigation.close)}
        </DismissButton>
      </View>
    </BottomModalWithContainer>
  );
}

export const IntroducingHouseholdModal = onceVisible(IntroducingHouseholdSheet);

const styles = StyleSheet.create({
  panel: { padding: 0, paddingBottom: 0, borderRadius: sizes.RADIUS_L },
  content: { width: '100%', alignItems: 'center', padding: sizes.SPACING_BASE, paddingBottom: 0 },
  title: { width: 200, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  description: { maxWidth: 300, marginBottom: sizes.SPACING_M, color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
});
