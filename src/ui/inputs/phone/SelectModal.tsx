import type { DialCode } from '#/core/phone/DIAL_CODES';
import { Border } from '../../layout/Border';
import { BottomOptionsModal } from '../../sheet/BottomOptionsModal';
import { SelectModalOption } from './SelectModalOption';

type Props = {
  isVisible: boolean;
  title?: string;
  options?: readonly DialCode[];
  onOptionPress: (option: DialCode) => void;
  onClosePress: () => void;
};

/** The list of dial codes in a sheet. */
export const SelectModal = ({ options = [], onOptionPress, ...props }: Props) => (
  <BottomOptionsModal
    {...props}
    list={{
      data: options,
      keyExtractor: ({ label }: DialCode) => label,
      renderItem: ({ item }) => (
        <SelectModalOption option={item} onOptionPress={onOptionPress} onClosePress={props.onClosePress} />
      ),
      ItemSeparatorComponent: Border,
    }}
  />
);
