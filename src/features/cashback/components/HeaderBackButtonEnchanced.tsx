import { useDispatch } from 'react-redux';
import { back } from '#/core/navigation/navigationService';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { ReceiptsActions } from '../receiptsSlice';

/** Goes back, and leaves no line of amount 0 in the cart. */
export function HeaderBackButtonEnchanced() {
  const dispatch = useDispatch();
  function leave() {
    dispatch(ReceiptsActions.cartClean());
    back();
  }
  return <VyHeaderBackButton onPress={leave} />;
}
