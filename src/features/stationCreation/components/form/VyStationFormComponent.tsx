import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { STATION_FORM_MODES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { Icon } from '#/ui/picture/Icon';
import { PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { selectTempStation } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import type { WizardParams } from '../../wizardParams';
import { FailurePopup } from '../FailurePopup';
import { Hint } from '../Hint';
import { StepPage } from '#/ui/layout/WizardStep';
import { StationFormDetails } from './StationFormDetails';
import { StationPlace } from './StationPlace';
import { getStationName, validateStation, type StationValues } from './stationRecord';
import type { useStationSubmit } from './useStationSubmit';

const { createStation, editStation } = messages.app.stations;

type Props = { params: WizardParams; submission: ReturnType<typeof useStationSubmit> };

/** All about a station at a glance, with its name to fill in and the button that sends it. */
export function VyStationFormComponent({ params, submission }: Props) {
  const text = useText();
  const store = useStore<RootState>();
  const { type_id = [], image } = useSelect(selectTempStation);
  const [start] = useState(() => ({ name: getStationName(store.getState()), type_id }));
  const { isManual, isSent, failure, closeFailure, handleSubmit } = submission;
  const isEdit = params.formMode === STATION_FORM_MODES.EDIT;
  useEffect(() => () => void store.dispatch(StationActions.resetStationError()), [store]);

  return (
    <Form<StationValues> name="createStation" initialValues={start} validate={validateStation} onSubmit={handleSubmit}>
      {({ invalid, submitting, submit }) => (
        <StepPage
          style={styles.page}
          footer={
            <Button disabled={invalid || isSent} inProgress={submitting} onPress={submit}>
              {text(isEdit ? editStation.editStationButton : createStation.createStationButton)}
            </Button>
          }
        >
          {!image?.base64 && !isSent && <StationStatus formMode={params.formMode} />}
          <StationPlace params={params} />
          <View style={styles.fields}>
            {isManual && (
              <Hint icon="review" style={styles.review}>
                {text(createStation.form.manualReviw)}
              </Hint>
            )}
            {!params.public && (
              <Field name="name" component={InputText} label={text(createStation.name.label)} errorNoTouchedNeeded />
            )}
            <StationFormDetails params={params} />
          </View>
          <FailurePopup failure={failure} onClose={closeFailure} />
        </StepPage>
      )}
    </Form>
  );
}

/** Says why a station is being edited. */
export function StationStatus({ formMode }: { formMode?: string }) {
  const text = useText();
  if (formMode !== STATION_FORM_MODES.EDIT) return null;
  return (
    <View style={styles.band}>
      <Icon name="cross" size={19} color={colors.TEXT_WHITE} />
      <PS color={colors.TEXT_WHITE} style={styles.text}>
        {text(messages.app.stationFormComponent.stationStatus.text)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 0, paddingTop: 0, paddingHorizontal: 0 },
  fields: { gap: 20, paddingTop: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_BASE },
  review: {
    paddingVertical: sizes.SPACING_XS,
    borderWidth: 0,
    borderRadius: 20,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  band: {
    ...inRow,
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_XS,
    backgroundColor: colors.BRAND_RED,
  },
  text: { flexShrink: 1, fontSize: 13 },
});
