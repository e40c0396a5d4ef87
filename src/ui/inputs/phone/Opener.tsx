import { DIAL_CODES, type DialCode } from '#/core/phone/DIAL_CODES';
import { keyboard } from '#/platform/keyboard';
import type { FieldInput } from '../../form/fieldBinding';
import { InputSelect } from '../select/InputSelect';
import { SelectModal } from './SelectModal';
import { SelectOpener } from './SelectOpener';

type Props = {
  input: FieldInput<DialCode | null>;
  allowedCountries?: readonly string[];
  disabled?: boolean;
  modalTitle?: string;
};

/** The choice of a dial code. */
export function Opener({ input, allowedCountries, disabled, modalTitle }: Props) {
  const options = DIAL_CODES.filter(({ label }) => !allowedCountries || allowedCountries.includes(label));
  return (
    <InputSelect
      input={{ ...input, onFocus: keyboard.hide }}
      options={options}
      disabled={disabled}
      modalTitle={modalTitle}
      renderOpener={({ onPress }) => (
        <SelectOpener value={input.value ?? null} title={modalTitle} onPress={onPress} disabled={disabled} />
      )}
      renderModal={({ isVisible, title, onOptionPress, onClosePress }) => (
        <SelectModal {...{ isVisible, title, options, onOptionPress, onClosePress }} />
      )}
    />
  );
}
