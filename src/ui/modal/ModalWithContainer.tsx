import { cardStyle } from './cardStyle';
import { Modal, type ModalProps } from './Modal';

/** A centred modal whose content lies on a white card. */
export const ModalWithContainer = ({ styleContainer, ...props }: ModalProps) => (
  <Modal {...props} styleContainer={[cardStyle, styleContainer]} />
);
