import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigationService';
import { STATION_REPORT_TAKE_PHOTO } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { CloseButton } from '#/ui/button/CloseButton';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { Field } from '#/ui/form/Field';
import { FormError } from '#/ui/form/FormError';
import { InputSelectList } from '#/ui/form/InputSelectList';
import { InputTextMultiline } from '#/ui/form/InputTextMultiline';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { CheckboxLine } from '#/ui/listItems/CheckboxLine';
import { Illustration } from '#/ui/picture/Illustration';
import { H3, H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { selectReportStationImage } from '../../stationSelectors';
import { StationActions } from '../../stationSlice';
import { selectStationTypes } from '../../stationTypesSelectors';
import { StationTypesActions } from '../../stationTypesSlice';
import { InputMap } from '../position/InputMap';
import { REASONS, type ReportValues } from './reportValues';

const { reportScreen } = messages.app.stations;
const FADE = 500;

type Props = {
  /** Where the service has the station, as far as that is known. */
  stationPlace: ReportValues['suggestedCoordinates'];
  contact: boolean;
  onContactPress: () => void;
};

export function ReportFields({ stationPlace, contact, onContactPress }: Props) {
  const text = useText();
  useFetched(StationTypesActions.getStationTypes);
  const types = useSelect(selectStationTypes);
  const { values, error, invalid, submitting, submit } = useFormStatus<ReportValues>();
  useUnmovedPlace(stationPlace);

  return (
    <ScrollContainer keyboardAware contentContainerStyle={styles.page}>
      <View style={styles.block}>
        <H3>{text(reportScreen.reasonLabel)}</H3>
        <Field
          name="reasons"
          component={InputSelectList}
          withSelectAll={false}
          options={REASONS.map((value) => ({ value, label: text(reportScreen.reasons[value]) }))}
          renderListItem={({ label, isChecked, onPress }) => (
            <CheckboxLine label={label} value={isChecked} onPress={onPress} styleWrapper={styles.line} />
          )}
        />
      </View>
      {values.reasons.includes('station_badStationTypes') && (
        <Field
          name="stationTypeIds"
          component={InputSelectList}
          label={text(reportScreen.suggestCorrectStationType)}
          options={types
            .filter(({ show_for_user }) => show_for_user)
            .map(({ id, name }) => ({ value: id, label: name }))}
        />
      )}
      {values.reasons.includes('station_badPosition') && (
        <View style={styles.block}>
          <H5 role="heading">{text(reportScreen.suggestCorrectPosition)}</H5>
          <PS color={colors.TEXT_GREY_MEDIUM}>{text(reportScreen.suggestCorrectPosition.note)}</PS>
          <Field name="suggestedCoordinates" component={InputMap} styleWrapper={styles.map} />
        </View>
      )}
      <View style={styles.block}>
        <H3>{text(reportScreen.descriptionLabel)}</H3>
        <Field
          name="description"
          component={InputTextMultiline}
          accessibilityLabel={text(reportScreen.descriptionLabel)}
          errorNoTouchedNeeded
        />
        <Attachment />
      </View>
      <View style={styles.block}>
        <H3>{text(reportScreen.contact.title)}</H3>
        <PS color={colors.TEXT_GREY_MEDIUM}>{text(reportScreen.contact.note)}</PS>
        <CheckboxLine
          label={text(reportScreen.contact.checkbox.label)}
          value={contact}
          onPress={onContactPress}
          styleWrapper={styles.line}
        />
      </View>
      <View>
        <FormError error={error} />
        <Button disabled={invalid} inProgress={submitting} onPress={submit}>
          {text(reportScreen.button.sendReport)}
        </Button>
      </View>
    </ScrollContainer>
  );
}

/** The suggested place follows the station's until the user has moved the map. */
function useUnmovedPlace(place: Props['stationPlace']) {
  const { values, change } = useFormStatus<ReportValues>();
  const given = useRef(place);
  const follow = useEffectEvent(() => {
    const { latitude, longitude } = values.suggestedCoordinates;
    if (place.latitude === undefined || latitude !== given.current.latitude || longitude !== given.current.longitude)
      return;
    given.current = place;
    change('suggestedCoordinates', place);
  });
  useEffect(() => follow(), [place.latitude, place.longitude]);
}

function Attachment() {
  const text = useText();
  const dispatch = useDispatch();
  const { uri } = useSelect(selectReportStationImage);
  return (
    <FadeInWrapper key={uri} duration={FADE}>
      {uri ? (
        <PhotoBlock uri={uri} onRemove={() => dispatch(StationActions.saveReportStationImage({}))} />
      ) : (
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => navigate(STATION_REPORT_TAKE_PHOTO)}>
          {text(reportScreen.button.attachImage)}
        </Button>
      )}
    </FadeInWrapper>
  );
}

/** An attached photo, with the button that takes it away. */
export const PhotoBlock = ({ uri, onRemove }: { uri: string; onRemove: () => void }) => (
  <View testID="attached-photo">
    <Illustration source={uri} resizeMode="cover" style={styles.photo} />
    <CloseButton onPress={onRemove} styleWrapper={styles.remove} />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  block: { gap: sizes.SPACING_XS },
  line: { flex: 0, flexBasis: 'auto', paddingVertical: sizes.SPACING_S },
  map: { borderRadius: sizes.RADIUS_M, overflow: 'hidden' },
  photo: { width: '100%', height: 200, borderRadius: sizes.RADIUS_M, overflow: 'hidden' },
  remove: { position: 'absolute', top: 16, right: 16 },
});
