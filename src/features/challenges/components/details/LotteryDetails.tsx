import { StyleSheet, View } from 'react-native';
import type { LotteryPrizeData } from '#/api/proto/tobrin/gamification/v1/lottery';
import { BronzeMedal, GoldMedal, SilverMedal } from '#/assets/illustrations/challengeDrawings';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useCurrentRecord } from '#/core/components/useCurrentRecord';
import { LOTTERY_HISTORY_STATUS } from '#/core/constants';
import { formatDateRange } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { formatPrize } from '#/core/rewards/formatPrize';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency, selectUserExchangeRate } from '#/core/user/userSelectors';
import { WinnerCard } from '#/features/prizes/components/WinnerCard';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Touchable } from '#/ui/button/Touchable';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { Border } from '#/ui/layout/Border';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Heading } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import type { AnyLottery } from '../../challengeFacts';
import { selectAllLotteries } from '../../lotteriesSelectors';
import { LotteryActions, WHOLE_HISTORY } from '../../lotteriesSlice';
import { CTAButtons } from './CTAButtons';
import { DetailsPage } from './DetailsPage';
import { InfoRow } from './InfoRow';
import { PrizeDraw } from './PrizeDraw';
import { ViewShotContent } from './ViewShotContent';

type Props = { item: AnyLottery; isChallenge: boolean; navSource?: string };

const words = messages.app.challenges.lotteryDetail;

export function LotteryDetails({ item: opened, isChallenge, navSource }: Props) {
  const text = useText();
  const now = useThisMinute();
  const formatRange = useInLanguage(formatDateRange, now);

  const listed = useCurrentRecord(opened, useSelect(selectAllLotteries));
  const item = useLastGiven(listed) ?? opened;
  const isDrawn = item.status === LOTTERY_HISTORY_STATUS.DONE;
  // The service may have drawn it since the lists came.
  const isRunning = item.status === LOTTERY_HISTORY_STATUS.IN_PROGRESS && !(Date.parse(item.endDate) <= now);
  const history = useFetched(LotteryActions.getLotteriesHistory, {
    actionCreator: () => LotteryActions.getLotteriesHistory(WHOLE_HISTORY),
    isOn: !isRunning || !listed,
    eachVisit: true,
  });

  const { userTickets = 0, extraCtaButtons, prizesData } = item;
  const period = formatRange(item.startDate, item.endDate, text(words.ended));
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

export const getMedalIcon = (level: number) => [GoldMedal, SilverMedal][level - 1] ?? BronzeMedal;

export function PrizesList({ prizesData }: { prizesData: LotteryPrizeData[] }) {
  const text = useText();
  const writePrize = useInLanguage(formatPrize);
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrency);
  return (
    <View style={styles.frame}>
      {prizesData.map(({ level, winners, prize }, index) => (
        <View key={index} style={[styles.prize, index > 0 && styles.divided]}>
          <InfoRow
            icon={getMedalIcon(level)}
            iconSize={scale(32)}
            text={`${winners} ${text(singleOrPlural(winners, words.prizes.winner, words.prizes.winners))}`}
            rightText={writePrize(prize ?? {}, rate, currency ?? '')}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...outlined, borderRadius: sizes.RADIUS_L },
  prize: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XXS },
  divided: { borderTopWidth: 1, borderColor: colors.BORDER_GREY },
});
