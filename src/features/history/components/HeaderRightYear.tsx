import { dayjs } from '#/core/dates/dayjs';
import messages, { useText } from '#/i18n/messages';
import { CountrySelectorModal } from '#/ui/inputs/country/CountrySelectorModal';

const FIRST_YEAR = 2018;

export const currentYear = () => String(dayjs().year());

const YEARS = Array.from({ length: dayjs().year() - FIRST_YEAR + 1 }, (_, back) => {
  const year = String(dayjs().year() - back);
  return { label: year, value: year };
});

type Props = { show?: boolean; enabled?: boolean; value: string; onChange?: (year: string) => void };

export function HeaderRightYear({ show = true, enabled = true, value, onChange }: Props) {
  const text = useText();
  if (!show) return null;
  return (
    <CountrySelectorModal
      options={YEARS}
      value={value}
      disabled={!enabled}
      modalTitle={text(messages.app.history.yearSelector.modal.title)}
      onChange={(option) => onChange?.(String(option.value))}
    />
  );
}
