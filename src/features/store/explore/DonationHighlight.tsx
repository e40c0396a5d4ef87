import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { VyDonations } from '#/features/charities/components/VyDonations';
import { selectIsDonationHighlightShow } from '#/features/coupons/couponListSelectors';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

export function DonationHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const dispatch = useDispatch();
  const text = useText();
  const hasCharities = useSelect(selectIsDonationHighlightShow);

  const { isShow } = standing;
  useEffect(() => {
    if (isShow) dispatch(CharitiesActions.getDonationsData());
  }, [dispatch, isShow]);

  return (
    <HighlightCardBaseComponent
      {...standing}
      icon="donation"
      title={text(tabs.exploreTab.donation.title)}
      shortTitle={text(tabs.donate.title)}
      isFilled={hasCharities}
      viewAllAction={() => onViewAllPress(StoreTabIndex.DONATE)}
    >
      <VyDonations isHighlight />
    </HighlightCardBaseComponent>
  );
}
