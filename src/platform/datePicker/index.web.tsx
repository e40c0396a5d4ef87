import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState, type FormEvent } from 'react';
import { colors } from '#/assets/colors';
import { backButton } from '../backButton';
import { SYSTEM_FONTS } from '../shared/systemFonts';
import type { DatePickerProps } from './types';

export type * from './types';

const STYLE = `
  .date-picker {
    box-sizing: border-box; width: min(312px, calc(100vw - 48px)); padding: 24px 24px 12px;
    border: 0; border-radius: 20px; background: ${colors.BACKGROUND_WHITE}; color: ${colors.TEXT_BLACK};
    font: 16px/1.4 ${SYSTEM_FONTS.text}; box-shadow: 0 8px 32px #0005;
  }
  .date-picker::backdrop { background: #0008; }
  .date-picker label { display: block; font: 20px/1.25 ${SYSTEM_FONTS.title}; }
  .date-picker input {
    box-sizing: border-box; width: 100%; height: 48px; margin-top: 12px; padding: 0 12px;
    border: 1px solid ${colors.BORDER_GREY}; border-radius: 10px; background: none; color: inherit;
    font: 16px ${SYSTEM_FONTS.text};
  }
  .date-picker div { display: flex; justify-content: flex-end; gap: 4px; margin: 12px -12px 0; }
  .date-picker button {
    min-height: 44px; padding: 0 12px; border: 0; border-radius: 10px; background: none;
    color: ${colors.BRAND_GREEN_DARK}; font: 16px ${SYSTEM_FONTS.control}; cursor: pointer;
  }
  .date-picker button[type='button'] { color: ${colors.TEXT_GREY_LIGHT}; }
  .date-picker :is(button, input):focus-visible { outline: 2px solid ${colors.BORDER_CONFIRM}; }
`;

/** The local day as a date field writes it, which is also how Swedes do. */
const write = (day: Date) => day.toLocaleDateString('sv-SE');

function read(text: string) {
  const [year = 0, month = 1, day] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** What is on screen. */
export const openDatePickers: DatePickerProps[] = [];

/** A dialog with the browser's date field, shown for as long as the component is. */
export function DatePickerDialog(props: DatePickerProps) {
  const { value, minimumDate, maximumDate, title, confirmText, cancelText, onClose } = props;
  const dialog = useRef<HTMLDialogElement>(null);
  const [day, setDay] = useState(() => write(value));

  useLayoutEffect(() => {
    const shown = dialog.current;
    shown?.showModal();
    return () => shown?.close(); // gives the focus back, which a mere removal would lose
  }, []);
  useEffect(() => {
    openDatePickers.push(props);
    return () => void openDatePickers.splice(openDatePickers.indexOf(props), 1);
  }, [props]);

  function confirm(event: FormEvent) {
    event.preventDefault();
    onClose(read(day));
  }

  const cancelOnBackButton = useEffectEvent(() => {
    onClose();
    return true;
  });
  useEffect(() => backButton.subscribe(() => cancelOnBackButton()), []);

  return (
    <dialog ref={dialog} className="date-picker" aria-label={title} onCancel={() => onClose()}>
      <style href="date-picker" precedence="default">
        {STYLE}
      </style>
      <form onSubmit={confirm}>
        <label>
          {title}
          <input
            type="date"
            required
            min={write(minimumDate)}
            max={write(maximumDate)}
            defaultValue={write(value)} // Firefox would lose a half typed day to a `value`
            onChange={({ target }) => setDay(target.value)}
          />
        </label>
        <div>
          <button type="button" onClick={() => onClose()}>
            {cancelText}
          </button>
          <button type="submit">{confirmText}</button>
        </div>
      </form>
    </dialog>
  );
}
