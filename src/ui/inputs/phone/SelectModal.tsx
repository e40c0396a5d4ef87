import type { ComponentType } from 'react';
import type { TouchableOpacityProps } from 'react-native';
import { BottomOptionsModal } from '../../modal/BottomOptionsModal';
import type { DialCode } from './DIAL_CODES';
import { SelectModalOption } from './SelectModalOption';

type Props = {
  isVisible: boolean;
  title?: string;
  options?: readonly DialCode[];
  onOptionPress: (option: DialCode) => void;
  onClosePress: () => void;
  TouchableOpacityComponent?: ComponentType<TouchableOpacityProps>;
};

/** The list of dial codes in a sheet. */
export const SelectModal = ({ options, TouchableOpacityComponent, ...props }: Props) => (
  <BottomOptionsModal
    {...props}
    keyExtractor={({ label }) => label}
    renderOption={({ option, onOptionPress, onClosePress }) => (
      <SelectModalOption
        option={option}
        onOptionPress={onOptionPress}
        onClosePress={onClosePress}
        TouchableOpacityComponent={TouchableOpacityComponent}
      />
    )}
  >
    {options}
  </BottomOptionsModal>
);
