import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { selectUnusedRedeems } from '../redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from '../redeemsSlice';
import { RedeemsList } from './RedeemsList';

/** The coupons that the user has taken and not used yet. */
export function UnusedRedeemsList({ isRewardStyle }: { isRewardStyle?: boolean }) {
  const dispatch = useDispatch();
  const text = useText();
  const redeems = useSelect(selectUnusedRedeems);
  useOnMount(() => dispatch(RedeemsActions.getRedeems(ALL_REDEEMS)));
  return (
    <RedeemsList
      data={redeems}
      label={text(messages.app.coupons.unusedRedeemsList.label)}
      isRewardStyle={isRewardStyle}
    />
  );
}
