import { useState, type ReactNode } from 'react';
import messages, { useLanguage, useText } from '#/i18n/messages';
import { DatePickerDialog } from '#/platform/datePicker';
import { formatDate } from './formatDate';

type Props = {
  /** The day on which the picker first starts. */
  value?: Date | number;
  minDate: Date;
  title?: string;
  disabled?: boolean;
  onChange?: (day: string) => void;
  children: (trigger: { onPress: () => void; disabled?: boolean }) => ReactNode;
};

/** Opens the platform's date picker from the control that it is given, and reports the chosen day. */
export function InputDateAndroid({ value, minDate, title, disabled, onChange, children }: Props) {
  const text = useText();
  const { locale } = useLanguage();
  const { ok, cancel } = messages.app.commons.navigation;
  const [start, setStart] = useState(value);
  const [openedAt, setOpenedAt] = useState<Date>();

  const close = (day?: Date) => {
    setOpenedAt(undefined);
    if (!day) return;
    setStart(day);
    onChange?.(formatDate(day));
  };

  return (
    <>
      {children({ onPress: () => setOpenedAt(new Date()), disabled })}
      {openedAt && (
        <DatePickerDialog
          value={new Date(start ?? openedAt)}
          minimumDate={minDate}
          maximumDate={openedAt}
          title={title}
          language={locale}
          confirmText={text(ok)}
          cancelText={text(cancel)}
          onClose={close}
        />
      )}
    </>
  );
}
