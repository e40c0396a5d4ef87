import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { FirstWeekPopup } from './FirstWeekPopup';
import { VerifyPrompt } from './VerifyPrompt';

type Props = {
  isVisible?: boolean;
  title?: string;
  description?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  /** A new account is asked to wait. */
  needCheckFirstWeek?: boolean;
};

/** Tells on a money form that the account has to be verified first. */
export function VerifyBlockCard({ isVisible, buttonText, onButtonPress, needCheckFirstWeek = false, ...texts }: Props) {
  const isPossibleRedeem = useSelect(selectIsPossibleRedeem);
  const [isPopupOpen, setIsPopupOpen] = useState(false);
  if (!isVisible) return null;

  const press = () => (needCheckFirstWeek && !isPossibleRedeem ? setIsPopupOpen(true) : onButtonPress?.());

  return (
    <>
      <VerifyPrompt {...texts}>
        <Button size={BUTTON_SIZE_TYPES.SMALL} numberOfLines={1} onPress={press}>
          {buttonText}
        </Button>
      </VerifyPrompt>
      <FirstWeekPopup isVisible={isPopupOpen} onClose={() => setIsPopupOpen(false)} />
    </>
  );
}
