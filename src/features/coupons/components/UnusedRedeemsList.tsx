import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { selectUnusedRedeems } from '../redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from '../redeemsSlice';
import { selectVouchers } from '../vouchersSelectors';
import { RedeemsList } from './RedeemsList';

/** The coupons that the user has taken and not used yet. */
export function UnusedRedeemsList({ isRewardStyle }: { isRewardStyle?: boolean }) {
  const dispatch = useDispatch();
  const text = useText();
  const redeems = useSelect(selectUnusedRedeems);
  const phase = usePhase(RedeemsActions.getRedeems);
  const hasVouchers = useSelect(selectVouchers).length > 0;
  const load = () => dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  useOnMount(load);

  // Without any coupon the list below says it for both.
  if (phase === 'failed' && hasVouchers) return <ListPlaceholder isSmall phase={phase} onRetry={load} />;
  return (
    <RedeemsList
      data={redeems}
      label={text(messages.app.coupons.unusedRedeemsList.label)}
      isRewardStyle={isRewardStyle}
    />
  );
}
