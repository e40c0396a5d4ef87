import { StyleSheet } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { selectUnusedRedeems } from '../redeemsSelectors';
import { useFetchedRedeems } from '../useCouponLists';
import { selectVouchers } from '../vouchersSelectors';
import { RedeemsList } from './RedeemsList';

/** The coupons that the user has taken and not used yet. */
export function UnusedRedeemsList({ isRewardStyle }: { isRewardStyle?: boolean }) {
  const text = useText();
  const redeems = useSelect(selectUnusedRedeems);
  const hasVouchers = useSelect(selectVouchers).length > 0;
  const fetched = useFetchedRedeems({ eachVisit: true });

  return (
    <RedeemsList
      data={redeems}
      label={text(messages.app.coupons.unusedRedeemsList.label)}
      isRewardStyle={isRewardStyle}
    >
      {/* Without any coupon the list below says it for both. */}
      {fetched.phase === 'failed' && hasVouchers && <ListPlaceholder isSmall {...fetched} style={styles.notLoaded} />}
    </RedeemsList>
  );
}

const styles = StyleSheet.create({ notLoaded: { padding: 0, paddingTop: 0 } });
