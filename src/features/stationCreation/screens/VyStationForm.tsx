import { useState } from 'react';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigate, navigatePush, reset } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_TAKE_PHOTO, SCANNER_INIT, STATION_UPDATE_PHOTO } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { VyStationFormComponent } from '../components/form/VyStationFormComponent';
import { WizardStep } from '#/ui/layout/WizardStep';
import { subtitleOf, type StepProps } from '../wizardParams';

const { form, header } = messages.app.stations.createStation;
const { cancel, close } = messages.app.commons.navigation;

/** The wizard's last check, and the editor of a station whose photo was rejected. It asks before it is left. */
export function VyStationForm({ route: { params = {} } }: StepProps) {
  const text = useText();
  const [{ isVisible, isBack }, setSheet] = useState({ isVisible: false, isBack: false });
  const question = isBack ? form.bottomSheet.takeNewPhoto : form.bottomSheet.wantToCancel;
  const hide = () => setSheet({ isBack, isVisible: false });

  function leave() {
    hide();
    if (!isBack) reset(SCANNER_INIT);
    else if (params.formMode === STATION_FORM_MODES.EDIT) navigate(STATION_UPDATE_PHOTO);
    else navigatePush(SCANNER_CREATE_STATION_TAKE_PHOTO, params);
  }

  return (
    <WizardStep
      subtitle={subtitleOf(params)}
      title={header.lastCheck}
      progress={1}
      onPress={() => setSheet({ isVisible: true, isBack: true })}
      headerRightText={cancel}
      headerRightOnPress={() => setSheet({ isVisible: true, isBack: false })}
    >
      <VyStationFormComponent params={params} />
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
