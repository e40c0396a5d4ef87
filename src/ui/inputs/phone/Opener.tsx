import { keyboard } from '#/platform/keyboard';
import type { FieldInput } from '../../form/fieldBinding';
import { InputSelect } from '../select/InputSelect';
import { DIAL_CODES, type DialCode } from './DIAL_CODES';
import { SelectModal } from './SelectModal';
import { SelectOpener } from './SelectOpener';

type Props = {
  input: FieldInput<DialCode | null>;
  allowedCountries?: readonly string[];
  disabled?: boolean;
  modalTitle?: string;
};

/** The choice of a dial code. */
export const Opener = ({ input, allowedCountries, disabled, modalTitle }: Props) => (
  <InputSelect
    input={{ ...input, onFocus: keyboard.hide }}
    options={DIAL_CODES.filter(({ label }) => !allowedCountries || allowedCountries.includes(label))}
    disabled={disabled}
    modalTitle={modalTitle}
    renderOpener={({ value, onPress }) => (
      <SelectOpener value={value as DialCode | null} title={modalTitle} onPress={onPress} disabled={disabled} />
    )}
    renderModal={(props) => <SelectModal {...props} />}
  />
);
