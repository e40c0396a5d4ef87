import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigate, navigatePush, reset } from '#/core/navigation/navigationService';
import { usePreventBack } from '#/core/navigation/usePreventBack';
import { SCANNER_CREATE_STATION_TAKE_PHOTO, SCANNER_INIT, STATION_UPDATE_PHOTO } from '#/core/routes';
import { StationActions } from '#/features/stations/stationSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { WizardStep } from '#/ui/layout/WizardStep';
import { useStationSubmit } from '../components/form/useStationSubmit';
import { VyStationFormComponent } from '../components/form/VyStationFormComponent';
import { leaveWizard } from '../leaveWizard';
import { subtitleOf, type WizardParams } from '../wizardParams';

const { form, header } = messages.app.stations.createStation;
const { cancel, close } = messages.app.commons.navigation;

/** The wizard's last check, and the editor of a station whose photo was rejected. It asks before it is left. */
export function VyStationForm(params: WizardParams) {
  const text = useText();
  const dispatch = useDispatch();
  const submission = useStationSubmit(params);
  const isSending = submission.isRunning;
  const [{ isVisible, isBack }, setSheet] = useState({ isVisible: false, isBack: false });
  // From a station that is on its way there is no step back to a new photo.
  const goBack = isSending ? leaveWizard : () => setSheet({ isVisible: true, isBack: true });
  // The photo's step below knows nothing of what was changed here.
  usePreventBack(isSending || params.formMode === STATION_FORM_MODES.CREATE, goBack);
  const question = isBack ? form.bottomSheet.takeNewPhoto : form.bottomSheet.wantToCancel;
  const hide = () => setSheet({ isBack, isVisible: false });

  function leave() {
    hide();
    if (!isBack) {
      dispatch(StationActions.resetStateCreateStation());
      reset(SCANNER_INIT);
    } else if (params.formMode === STATION_FORM_MODES.EDIT) navigate(STATION_UPDATE_PHOTO);
    else navigatePush(SCANNER_CREATE_STATION_TAKE_PHOTO, params);
  }

  return (
    <WizardStep
      subtitle={subtitleOf(params)}
      title={header.lastCheck}
      progress={1}
      onPress={goBack}
      isHideRHSButton={isSending}
      headerRightText={cancel}
      headerRightOnPress={() => setSheet({ isVisible: true, isBack: false })}
    >
      <VyStationFormComponent params={params} submission={submission} />
      <BottomPopup
        isVisible={isVisible}
        title={text(question.title)}
        description={text(question.description)}
        buttonPrimaryText={text(question.confirmButton)}
        buttonPrimaryVariant={BUTTON_VARIANTS.SECONDARY}
        buttonPrimaryAnalyticsEvent={isBack ? undefined : ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_CANCEL}
        onPrimaryPress={leave}
        buttonCloseText={text(close)}
        onClosePress={hide}
      />
    </WizardStep>
  );
}
