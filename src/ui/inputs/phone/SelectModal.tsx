import { BottomOptionsModal } from '../../sheet/BottomOptionsModal';
import type { DialCode } from './DIAL_CODES';
import { SelectModalOption } from './SelectModalOption';

type Props = {
  isVisible: boolean;
  title?: string;
  options?: readonly DialCode[];
  onOptionPress: (option: DialCode) => void;
  onClosePress: () => void;
};

/** The list of dial codes in a sheet. */
export const SelectModal = ({ options, ...props }: Props) => (
  <BottomOptionsModal
    {...props}
    keyExtractor={({ label }) => label}
    renderOption={(row) => <SelectModalOption {...row} />}
  >
    {options}
  </BottomOptionsModal>
);
