import { selectShouldShowDonationCampaign } from '#/core/appInfo/accessLevels';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { CharitiesActions } from './charitiesSlice';

/** The campaign of the charity button, as soon as the market has one. */
export function useFetchedCampaign() {
  const isOn = useSelect(selectShouldShowDonationCampaign);
  useFetched(CharitiesActions.getCharityButtonDetails, { eachVisit: true, isOn });
}
