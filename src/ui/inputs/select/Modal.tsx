import { BottomOptionsModal } from '../../sheet/BottomOptionsModal';
import type { SelectModalProps } from './selectTypes';

/** The list of options in the kit's sheet. */
export const Modal = ({ options, rawProps: _rawProps, ...props }: SelectModalProps) => (
  <BottomOptionsModal {...props}>{options}</BottomOptionsModal>
);
