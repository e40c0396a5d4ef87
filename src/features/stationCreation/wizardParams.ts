import type { MlReview } from '#/api/records/mlReview';
import type { Picture } from '#/api/records/Picture';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import type { StationType } from '#/api/records/stationType';
import { CREATE_STATIONS_MODES } from '#/core/constants';
import messages from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import type { PredictedStatus } from './photoVerdict';

export type Material = Pick<StationType, 'id' | 'name' | 'image'>;

/** What the classifier has made of a photo. */
export type MlResult = Partial<Pick<MlReview, 'predicted_label' | 'predicted_confidence' | 'prediction_result'>> & {
  predicted_status?: PredictedStatus;
};

/** What the steps know of the chosen kind. */
export const kindParams = ({ _id, data }: RegisterStationInfo) => ({
  public: data.type === 'public',
  stationTypeId: _id,
  stationData: data,
  systemId: data.system_id,
  photoInstruction: data.photo_instruction,
  isMLActive: data.is_ml_active,
  binMLId: data.bin_ml_id,
  isTrashCan: data.is_pre_selected_station_types,
  binTypeAddTitle: data.name,
  photoGuideLine: data.photo_guidelines_image?.source,
  stationIcon: data.station_icon,
  stationImage: data.station_image?.source,
});

/**
 * Handed from step to step: each passes on all that it got, and adds its own. The server can open any step by its name,
 * without parameters.
 */
export type WizardParams = Partial<
  ReturnType<typeof kindParams> & {
    /** Where the wizard was entered; one of `CREATE_STATIONS_MODES`. */
    mode: string;
    /** On the first pass a step leads to the next one, later back to the form. */
    isFirstCheck: boolean;
    /** The photo comes first, and the materials are found in it. */
    isABasedBinCreation: boolean;
    coords: MapPoint;
    selectedMaterials: Material[];
    img: { uri: string; base64: string };
    mlResult: MlResult & { mlTries: number };
    station_status: 'ERROR';
    /** The kind that the classifier saw, and the user took. */
    changedTypeByMl: { name: string; icon?: string | Picture };
    guideImg: string;
    formMode: string;
    buildingType: string;
    binType: string;
    binLocation: string;
    distance: string;
  }
>;

export const kindNameOf = ({ changedTypeByMl, binTypeAddTitle }: WizardParams) =>
  changedTypeByMl?.name ?? binTypeAddTitle;

export const subtitleOf = (params: WizardParams) =>
  params.mode === CREATE_STATIONS_MODES.DASHBOARD ? messages.app.newOnboardingFlow.uk.title : kindNameOf(params);
