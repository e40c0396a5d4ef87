import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_KIND_OF_STATION,
  SCANNER_CREATE_STATION_SELECT_MATERIALS,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
} from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { QuestionStep } from '../../components/QuestionStep';
import { useAllowanceCheck } from '../../useAllowanceCheck';
import type { WizardParams } from '../../wizardParams';

const { registerStationType, registerStation, registerStationKindOfStation: kinds } = messages.app;
const { button } = registerStation;

const ACCESS = [
  { value: 'private', label: button.private, description: button.private.description },
  { value: 'public', label: button.public, description: button.public.description },
];
const PUBLIC_KINDS = [
  { value: 'public_fti', label: kinds.type1.title, description: kinds.type1.description },
  { value: 'public_trash_can', label: kinds.type2.title, description: kinds.type2.description },
];
const NO_HOUSE = { buildingType: '', binLocation: '', distance: '' };

/** Private or public? */
export function VyRegistrationStationType() {
  const isSweden = useSelect(selectCountryCode) === 'SE';
  const { isChecking, check } = useAllowanceCheck();

  const addPrivate = () => navigate(SCANNER_CREATE_STATION_SELECT_MATERIALS, { public: false, binType: 'private' });
  const addPublic = () =>
    navigate(isSweden ? SCANNER_CREATE_STATION_KIND_OF_STATION : SCANNER_CREATE_STATION_TAKE_PHOTO, {
      ...NO_HOUSE,
      public: true,
      binType: 'public_fti',
    });

  return (
    <QuestionStep
      title={registerStationType.title}
      options={ACCESS}
      inProgress={isChecking}
      onAnswer={(access) => (access === 'public' ? check('public', addPublic) : check('private', addPrivate))}
    />
  );
}

/** Sweden has two kinds of public station. */
export const VyRegisterStationKindOfStation = ({ public: isPublic }: WizardParams) => (
  <QuestionStep
    title={kinds.title}
    options={PUBLIC_KINDS}
    onAnswer={(binType) => navigate(SCANNER_CREATE_STATION_TAKE_PHOTO, { ...NO_HOUSE, public: isPublic, binType })}
  />
);
