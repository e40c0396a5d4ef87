import { BIN_LOCATIONS, BIN_TYPES, BUILDING_TYPES, DISTANCE_FROM_BUILDING, STATION_FORM_MODES } from '#/core/constants';
import { navigate, navigatePush } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_SELECT_BIN_LOCATION,
  SCANNER_CREATE_STATION_SELECT_MATERIALS,
  SCANNER_CREATE_STATION_SELECT_REYCLING_BIN,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { QuestionStep } from '../../components/QuestionStep';
import { WizardStep } from '#/ui/layout/WizardStep';
import type { WizardParams } from '../../wizardParams';
import { NavigationController } from './NavigationController';

const { createStation, stations } = messages.app;
const { CREATE } = STATION_FORM_MODES;
const [, OPTIBAGS] = BIN_TYPES;

export const BuildingType = (params: WizardParams) => (
  <WizardStep title={stations.createStation.header.buildingType} subtitle={params.binTypeAddTitle} progress={0.5}>
    <QuestionStep
      title={createStation.buildingType.title}
      options={BUILDING_TYPES}
      onAnswer={(buildingType) => navigatePush(SCANNER_CREATE_STATION_SELECT_MATERIALS, { ...params, buildingType })}
    />
  </WizardStep>
);

export const BinType = (params: WizardParams) => (
  <QuestionStep
    title={createStation.binType.title}
    options={BIN_TYPES}
    onAnswer={(binType) =>
      NavigationController.continue(SCANNER_CREATE_STATION_SELECT_REYCLING_BIN, {
        ...params,
        binType,
        formMode: CREATE,
      })
    }
  />
);

export const BinLocation = (params: WizardParams) => (
  <QuestionStep
    title={createStation.binLocation.title}
    options={[...BIN_LOCATIONS, OPTIBAGS]}
    onAnswer={(binType) =>
      NavigationController.continue(SCANNER_CREATE_STATION_SELECT_BIN_LOCATION, {
        ...params,
        ...(binType !== OPTIBAGS.value && { binLocation: binType }),
        binType,
        formMode: CREATE,
      })
    }
  />
);

export function BinDistance(params: WizardParams) {
  const { buildingType, binType, binLocation, formMode = CREATE } = params;
  const answers = { buildingType, public: params.public, binType, binLocation, formMode };
  return (
    <QuestionStep
      title={createStation.distance.title}
      options={DISTANCE_FROM_BUILDING}
      onAnswer={(distance) => navigate(SCANNER_CREATE_STATION_TAKE_PHOTO, { ...answers, distance })}
    />
  );
}
