import { cardStyle } from '../modal/cardStyle';
import { DynamicBottomModal, type SheetProps } from './DynamicBottomModal';

/** A bottom sheet whose content lies on a white card. */
export const BottomModalWithContainer = ({ styleContainer, ...props }: SheetProps) => (
  <DynamicBottomModal {...props} styleContainer={[cardStyle, styleContainer]} />
);
