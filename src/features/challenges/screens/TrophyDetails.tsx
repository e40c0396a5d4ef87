import { useRoute, type RouteProp } from '@react-navigation/native';
import { useOnMount } from '#/core/components/useOnMount';
import { reportImpression } from '#/features/brands/useBrandImpressions';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { impressionOf, isLottery, type AnyLottery } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import { ChallengeDetails } from '../components/details/ChallengeDetails';
import { DetailsPage } from '../components/details/DetailsPage';
import { LotteryDetails } from '../components/details/LotteryDetails';

/** Records of the history and of the stream may come without the user's part. */
type Challenge = Omit<ChallengeRecord, 'extraInfo'> & { extraInfo?: Partial<ChallengeRecord['extraInfo']> };

type Params = {
  item?: Challenge | AnyLottery;
  /** The record is shown to be acted on, not as a trophy. */
  isChallenge?: boolean;
  /** The route that the back button leads to. */
  navSource?: string;
};

/** One challenge, trophy or lottery. */
export const TrophyDetails = withStatusBarColor(function TrophyDetails() {
  const text = useText();
  const { item, isChallenge = false, navSource } = useRoute<RouteProp<{ details?: Params }>>().params ?? {};
  if (!item?.id) {
    return (
      <DetailsPage navSource={navSource}>
        <EmptyState picture={null} title={text(messages.app.trophyDetails.missing)} />
      </DetailsPage>
    );
  }
  const record = isLottery(item) ? item : { ...item, extraInfo: { isNew: false, ...item.extraInfo } };
  // A link can put another record into the open screen.
  return <Details key={`${item.id} ${isChallenge}`} item={record} isChallenge={isChallenge} navSource={navSource} />;
});

function Details({ item, ...props }: { item: ChallengeRecord | AnyLottery; isChallenge: boolean; navSource?: string }) {
  useOnMount(() => reportImpression(impressionOf(item, 'campaignDetails')));
  return isLottery(item) ? <LotteryDetails {...props} item={item} /> : <ChallengeDetails {...props} item={item} />;
}
