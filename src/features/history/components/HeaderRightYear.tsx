import { dayjs } from '#/core/dates/dayjs';
import { useToday } from '#/core/dates/useToday';
import messages, { useText } from '#/i18n/messages';
import { CountrySelectorModal } from '#/ui/inputs/country/CountrySelectorModal';
import { BottomOptionsModal } from '#/ui/sheet/BottomOptionsModal';

const FIRST_YEAR = 2018;

export const useCurrentYear = () => String(dayjs(useToday()).year());

function listYears(latest: number) {
  return Array.from({ length: latest - FIRST_YEAR + 1 }, (_, back) => {
    const year = String(latest - back);
    return { label: year, value: year };
  });
}

type Props = { show?: boolean; enabled?: boolean; value: string; onChange?: (year: string) => void };

export function HeaderRightYear({ show = true, enabled = true, value, onChange }: Props) {
  const text = useText();
  const latest = Number(useCurrentYear());
  if (!show) return null;
  return (
    <CountrySelectorModal
      options={listYears(latest)}
      value={value}
      disabled={!enabled}
      modalTitle={text(messages.app.history.yearSelector.modal.title)}
      onChange={(option) => onChange?.(String(option.value))}
    />
  );
}

type SheetProps = { isVisible: boolean; onClose: () => void; onChange: (year: string) => void };

/** The years alone, for a selector that may be drawn anew while they are open. */
export function YearSheet({ isVisible, onClose, onChange }: SheetProps) {
  const text = useText();
  const latest = Number(useCurrentYear());
  return (
    <BottomOptionsModal
      isVisible={isVisible}
      title={text(messages.app.history.yearSelector.modal.title)}
      onOptionPress={({ value }) => onChange(value)}
      onClosePress={onClose}
    >
      {listYears(latest)}
    </BottomOptionsModal>
  );
}
