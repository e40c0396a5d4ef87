import {
  BottleRefusedDrawing,
  LeafReceiptDrawing,
  ReceiptRefusedDrawing,
} from '#/assets/illustrations/cashbackDrawings';
import { ConfusedFlitt } from '#/assets/illustrations/ConfusedFlitt';
import messages, { useText } from '#/i18n/messages';
import type { ButtonVariant } from '#/ui/button/buttonSchema';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

const PICTURES = {
  bottle: BottleRefusedDrawing,
  bonus: ReceiptRefusedDrawing,
  bonusLeaf: LeafReceiptDrawing,
  confused: ConfusedFlitt,
};

type Props = {
  isVisible?: boolean;
  title?: string;
  text?: string;
  iconType?: keyof typeof PICTURES;
  buttonPrimaryText?: string;
  buttonPrimaryVariant?: ButtonVariant;
  onPrimaryPress?: () => void;
  onClose: () => void;
};

/** Tells why a request about a receipt or a coupon has failed. */
export function ScanErrorModal({ isVisible = true, text: description, iconType, onClose, ...props }: Props) {
  const text = useText();
  return (
    <BottomPopup
      {...props}
      isVisible={isVisible}
      image={iconType && PICTURES[iconType]}
      description={description}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={onClose}
    />
  );
}
