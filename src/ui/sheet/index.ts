export { BottomActionsModal } from './BottomActionsModal';
export { BottomModal } from './BottomModal';
export { BottomModalWithContainer } from './BottomModalWithContainer';
export { BottomOptionsModal } from './BottomOptionsModal';
export { BottomPopup } from './BottomPopup';
export { DynamicBottomModal } from './DynamicBottomModal';
export { DynamicModal } from './DynamicModal';
