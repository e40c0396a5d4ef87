import { useOnMount } from '#/core/components/useOnMount';
import { reportImpression } from '#/features/brands/useBrandImpressions';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { impressionOf, isLottery, type AnyLottery } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import { ChallengeDetails } from '../components/details/ChallengeDetails';
import { DetailsPage } from '../components/details/DetailsPage';
import { LotteryDetails } from '../components/details/LotteryDetails';

/** Records of the history and of the stream number their states differently, and may come without the user's part. */
type Challenge = Omit<ChallengeRecord, 'extraInfo' | 'state'> & {
  extraInfo?: Partial<ChallengeRecord['extraInfo']>;
  state: number;
};

type Props = {
  item: Challenge | AnyLottery | undefined;
  /** The record is shown to be acted on, not as a trophy. */
  isChallenge?: boolean;
  /** The route that the back button leads to. */
  navSource?: string;
};

/** One challenge, trophy or lottery. */
export function TrophyDetails({ item, isChallenge = false, navSource }: Props) {
  const text = useText();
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
}

function Details({ item, ...props }: { item: ChallengeRecord | AnyLottery; isChallenge: boolean; navSource?: string }) {
  useOnMount(() => reportImpression(impressionOf(item, 'campaignDetails')));
  return isLottery(item) ? <LotteryDetails {...props} item={item} /> : <ChallengeDetails {...props} item={item} />;
}
