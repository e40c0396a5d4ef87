import { BottomOptionsModal } from '../../sheet/BottomOptionsModal';
import type { ModalProps } from './selectTypes';

/** The list of options in the kit's sheet. */
export const Modal = ({ options, rawProps: _rawProps, ...props }: ModalProps) => (
  <BottomOptionsModal {...props}>{options}</BottomOptionsModal>
);
