import type { PictureSource } from '#/ui/picture/Illustration';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

type Props = {
  isVisible: boolean;
  close: () => void;
  icon: PictureSource;
  title: string;
  des: string;
  buttonText: string;
};

/** An explanation that a tap beside it doesn't close. The phone's back button would leave the screen below it instead. */
export const BottomPopupModel = ({ isVisible, close, icon, title, des, buttonText }: Props) => (
  <BottomPopup
    isVisible={isVisible}
    image={icon}
    title={title}
    description={des}
    buttonCloseText={buttonText}
    onClosePress={close}
    dismissOnPanDown={false}
    pressBehavior="none"
    closesOnBackButton
  />
);
