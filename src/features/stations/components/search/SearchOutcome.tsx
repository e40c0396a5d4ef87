import type { Station } from '#/api/records/station';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import type { IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import type { SearchState } from './evaluateStation';
import { StationSearchBottomSheet } from './StationSearchBottomSheet';

type SheetState = Exclude<SearchState, 'NOT_FOUND' | 'FOUND'>;

type Sheet = {
  texts: Record<'description1' | 'description2', TextDescriptor>;
  button: TextDescriptor;
  icon: IconName;
  backgroundColor: string;
};

const { STATION_PENDING, PHOTO_REJECTED, STATION_CLOSED, STATION_INFO, STATION_INFO_REJECT } =
  messages.app.stationSearch;
/** Of a single package that has to stay in the bag. */
const SINGLE_PACKAGE_TEXTS = {
  description1: STATION_INFO.description1.singular,
  description2: STATION_INFO.description2.singular,
};
const warning = { icon: 'info-filled', backgroundColor: colors.BACKGROUND_WARNING_LIGHT } as const;
const refusal = { icon: 'info-filled', backgroundColor: colors.BACKGROUND_ERROR_LIGHT } as const;

const SHEETS: Record<SheetState, Sheet> = {
  STATION_PENDING: { texts: STATION_PENDING, button: STATION_PENDING.buttons.continue, ...warning, icon: 'review' },
  PHOTO_REJECTED: { texts: PHOTO_REJECTED, button: PHOTO_REJECTED.buttons.update, ...refusal },
  STATION_CLOSED: { texts: STATION_CLOSED, button: STATION_INFO_REJECT.buttons.continue, ...refusal },
  STATION_INFO: { texts: STATION_INFO, button: STATION_INFO.buttons.continue, ...warning },
  STATION_INFO_REJECT: { texts: STATION_INFO_REJECT, button: STATION_INFO_REJECT.buttons.continue, ...refusal },
};

type Props = {
  state: SheetState;
  station: Station;
  packages: number;
  isVisible: boolean;
  inProgress: boolean;
  error?: string;
  onContinue: () => void;
  onCancel: () => void;
};

/** The sheet of a search that has come to more than a simple yes or no. */
export function SearchOutcome({ state, station, packages, onContinue, onCancel, ...sheet }: Props) {
  const text = useText();
  const { texts: several, button, icon, backgroundColor } = SHEETS[state];
  const texts = state === 'STATION_INFO' && packages === 1 ? SINGLE_PACKAGE_TEXTS : several;
  return (
    <StationSearchBottomSheet
      {...sheet}
      station={station}
      boldText={text(texts.description1, { packages })}
      text={text(texts.description2)}
      icon={icon}
      backgroundColor={backgroundColor}
      buttonText={text(button)}
      handleContinuePress={onContinue}
      onBackPress={onCancel}
      onClose={onCancel}
      dismissOnPanDown={state === 'STATION_PENDING'}
    />
  );
}
