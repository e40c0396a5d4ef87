import type { RootState } from '#/app/reducers';
import { selectMLStationReview, selectMLStationReviewAutomatic } from '#/core/appInfo/accessLevels';
import { nameOfMember } from '#/core/user/nameOfMember';
import { selectTempStation } from '#/features/stations/stationSelectors';
import messages, { formatMessage } from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { ML_TRIES, PredictedStatuses } from '../../photoVerdict';
import type { WizardParams } from '../../wizardParams';

const { createStation } = messages.app.stations;
const LONGEST_NAME = 100;

export type StationValues = { name: string; type_id: string[] };

/** The materials have no field, so only the name can be wrong. */
export const validateStation = createValidator({
  name: [
    { validator: ({ value }) => Boolean(value), message: createStation.form.name.error },
    {
      validator: ({ value }) => String(value ?? '').length <= LONGEST_NAME,
      message: messages.app.form.error.maxCharsAllowed,
      messageValues: { max: LONGEST_NAME },
    },
  ],
});

function getDefaultName({ user: { id, fullname } }: RootState) {
  const name = nameOfMember({ accountId: Number(id), fullname: fullname ?? '' });
  return name.trim() ? name + formatMessage(createStation.station) : formatMessage(createStation.myStation);
}

export const getStationName = (state: RootState): string => selectTempStation()(state).name || getDefaultName(state);

/** Only a photo that the classifier has approved with a try to spare needs no human. */
export const isManualReview = (state: RootState, { mlResult, isTrashCan }: WizardParams): boolean =>
  selectMLStationReview()(state) ||
  !selectMLStationReviewAutomatic()(state) ||
  mlResult?.predicted_status !== PredictedStatuses.Approve ||
  mlResult.mlTries === ML_TRIES ||
  Boolean(isTrashCan);

/** What a new station and an edited one both tell the service. */
export function stationFields({ name, type_id }: StationValues, { selectedMaterials, mlResult }: WizardParams) {
  const fields = { name, type_id: selectedMaterials?.length ? selectedMaterials.map(({ id }) => id) : type_id };
  if (!mlResult) return fields;
  const { mlTries, predicted_confidence: _confidence, ...verdict } = mlResult;
  return { ...fields, user_ml_tries: mlTries, ml_result: verdict };
}

/** What was typed as a private station's name is never published: the form of a public one doesn't show it. */
export function newStation(state: RootState, params: WizardParams, { name, type_id }: StationValues) {
  // An earlier upload that ends has emptied the record.
  const place = selectTempStation()(state).coords ?? params.coords;
  return {
    ...stationFields({ name: params.public ? getDefaultName(state) : name, type_id }, params),
    public: params.public,
    coords: place && { lat: place.latitude, lng: place.longitude },
    registerStationInfo_id: params.stationTypeId,
    type_of_house: params.buildingType || '-',
    kind_of_recycling: params.systemId || '-',
    location_regarding_house: params.binLocation || '-',
    distance_from_house: params.distance || '-',
    mode: isManualReview(state, params) ? 'manual' : 'auto',
    img: params.img,
  };
}

/** The name goes into a header of the upload. */
export const pictureName = (stationName: string) => `${stationName.replace(/["'/\\\p{Cc}]/gu, '') || 'station'}.jpg`;
