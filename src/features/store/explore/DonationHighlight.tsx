import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { StoreTabIndex } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { VyDonations } from '#/features/charities/components/VyDonations';
import { selectIsDonationHighlightShow } from '#/features/coupons/couponListSelectors';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

export function DonationHighlight({ isShow, onViewAllPress }: HighlightProps) {
  const dispatch = useDispatch();
  const text = useText();
  const hasCharities = useSelect(selectIsDonationHighlightShow);
  useOnMount(() => isShow && dispatch(CharitiesActions.getDonationsData()));
  return (
    <HighlightCardBaseComponent
      icon="donation"
      title={text(tabs.exploreTab.donation.title)}
      shortTitle={text(tabs.donate.title)}
      isShow={isShow && hasCharities}
      viewAllAction={() => onViewAllPress(StoreTabIndex.DONATE)}
    >
      <VyDonations isHighlight />
    </HighlightCardBaseComponent>
  );
}
