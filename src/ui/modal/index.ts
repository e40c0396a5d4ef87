export { ActionsModal } from './ActionsModal';
export { Modal } from './Modal';
export { ModalWithContainer } from './ModalWithContainer';
export { OptionsModal } from './OptionsModal';
export { Popup } from './Popup';
