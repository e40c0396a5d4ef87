import { View } from 'react-native';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useListed } from '#/core/components/useListed';
import { LOTTERY_HISTORY_STATUS } from '#/core/constants';
import { formatDateRange } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { WinnerCard } from '#/features/prizes/components/WinnerCard';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Touchable } from '#/ui/button/Touchable';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { Border } from '#/ui/layout/Border';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Heading } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import type { AnyLottery } from '../../challengeFacts';
import { selectAllLotteries } from '../../lotteriesSelectors';
import { WHOLE_HISTORY, LotteryActions } from '../../lotteriesSlice';
import { CTAButtons } from './CTAButtons';
import { DetailsPage } from './DetailsPage';
import { InfoRow } from './InfoRow';
import { PrizeDraw } from './PrizeDraw';
import { PrizesList } from './PrizesList';
import { ViewShotContent } from './ViewShotContent';

type Props = { item: AnyLottery; isChallenge: boolean; navSource?: string };

const words = messages.app.challenges.lotteryDetail;

export function LotteryDetails({ item: opened, isChallenge, navSource }: Props) {
  const text = useText();
  const now = useThisMinute();
  const writeRange = useInLanguage(formatDateRange, now);

  const listed = useListed(opened, useSelect(selectAllLotteries));
  const item = useLastGiven(listed) ?? opened;
  const isDrawn = item.status === LOTTERY_HISTORY_STATUS.DONE;
  // The service may have drawn it since the lists came.
  const isRunning = item.status === LOTTERY_HISTORY_STATUS.IN_PROGRESS && !(Date.parse(item.endDate) <= now);
  const history = useFetched(LotteryActions.getLotteriesHistory, {
    ask: () => LotteryActions.getLotteriesHistory(WHOLE_HISTORY),
    isOn: !isRunning || !listed,
    eachVisit: true,
  });

  const { userTickets = 0, extraCtaButtons, prizesData } = item;
  const period = writeRange(item.startDate, item.endDate, text(words.ended));
  return (
    <DetailsPage
      background={item.backgroundImage?.source}
      navSource={navSource}
      buttons={isChallenge && extraCtaButtons.length > 0 && <CTAButtons buttons={extraCtaButtons} />}
    >
      <ViewShotContent item={item} fromChallenges={isChallenge} />
      {isDrawn && <ListPlaceholder isSmall {...history} />}
      <PrizeDraw status={item.status} lotteryId={item.id} />
      <WinnerCard
        lotteryId={item.id}
        lotteryName={item.name}
        systemId={item.systemId}
        subSystemId={item.subSystemId}
        payoutHandler={item.payoutHandler}
      />
      <View>
        <InfoRow
          isBold
          icon={<TagDrawing name="tickets" />}
          textColor="#E67104"
          text={text(singleOrPlural(userTickets, words.ticketsEarned, words.ticketsEarned_plural), {
            amount: userTickets,
          })}
        />
        {period ? <InfoRow iconName="calendar" text={period} /> : null}
        <InfoRow
          iconName="community"
          text={text(item.participants === 1 ? words.participants.singular : words.participants, {
            amount: item.participants,
          })}
        />
        <Touchable onPress={() => IntercomService.openLotteryDetailsArticle()}>
          <InfoRow isBold iconName="help" textColor={colors.MAIN_GREEN_400} text={text(words.details)} />
        </Touchable>
      </View>
      {prizesData.length > 0 && (
        <>
          <Border />
          <Heading>{text(words.prizesTitle)}</Heading>
          <PrizesList prizesData={prizesData} />
        </>
      )}
    </DetailsPage>
  );
}
