import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import twinkle from '#/assets/animations/twinkle.json';
import { ReceiptSentDrawing } from '#/assets/illustrations/cashbackDrawings';
import { TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { VectorAnimation } from '#/platform/animation';
import { Button } from '#/ui/button/Button';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { VerticalBorder } from '#/ui/layout/Border';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { PushNotificationsBlock } from '#/ui/PushNotificationsBlock';
import { Confetti } from '#/ui/sheet/Confetti';
import { H6, P } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import { openCashbackTab } from '../openCashbackTab';

const { cashback, receiptSubmitted } = messages.app;
const STARS = 80;

/** The cash is in the service's base currency. */
type Sums = { cash: number; points: number };

/** Says that a receipt has arrived, and what it will bring. */
export function ReceiptSubmitted({ cash, points }: Partial<Sums>) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <ScrollContainer tabIndex={0} contentContainerStyle={styles.scroll}>
        <View style={[styles.band, { height: Math.max(100, top) }]} />
        <RewardsTabHeaderCard
          mainImage={ReceiptSentDrawing}
          title={text(cashback.cashOnWay)}
          themeColor={colors.BACKGROUND_CONFIRM_LIGHT}
        />
        <View style={styles.content}>
          <P style={styles.centred}>{text(cashback.receiptSubmission.title)}</P>
          {cash !== undefined && points !== undefined && <Totals cash={cash} points={points} />}
          <PushNotificationsBlock origin="cashbackReceipt" />
        </View>
      </ScrollContainer>
      <View style={styles.foot}>
        <Button onPress={openCashbackTab}>{text(receiptSubmitted.buttons.backToCoupons)}</Button>
      </View>
      <Confetti />
    </View>
  );
}

function Totals({ cash, points }: Sums) {
  const text = useText();
  const money = useMoney();
  const tag = { isVisible: true, tagSize: TAG_SIZE.MEDIUM };
  return (
    <View style={styles.totals}>
      <Total title={text(cashback.totalCashback)}>
        <CardTagContainer {...tag} tagType={TAG_TYPE.CASH} tagText={money.format(money.fromBaseRounded(cash))} />
      </Total>
      <VerticalBorder />
      <Total title={text(cashback.totalCost)}>
        <CardTagContainer {...tag} tagType={TAG_TYPE.POINTS} tagText={points} />
      </Total>
      {[styles.starsLeft, styles.starsRight].map((place, index) => (
        <View key={index} aria-hidden style={[styles.stars, place]}>
          <VectorAnimation source={twinkle} size={STARS} />
        </View>
      ))}
    </View>
  );
}

const Total = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.total}>
    <H6 color={colors.TEXT_GREY_LIGHT} style={[styles.centred, styles.capitals]}>
      {title}
    </H6>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  scroll: { paddingBottom: sizes.SPACING_BASE },
  band: { backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  content: { gap: sizes.SPACING_M, paddingHorizontal: sizes.SPACING_BASE, overflow: 'hidden' },
  centred: { textAlign: 'center' },
  capitals: { textTransform: 'uppercase' },
  totals: { flexDirection: 'row', ...outlined, borderRadius: sizes.RADIUS_M },
  total: { flex: 1, alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  stars: { position: 'absolute', pointerEvents: 'none' },
  starsLeft: { top: -34, left: -26, transform: [{ scaleY: -1 }, { rotate: '330deg' }] },
  starsRight: { right: -26, bottom: -20, transform: [{ scaleX: -1 }] },
  foot: { paddingTop: sizes.SPACING_XS, paddingHorizontal: '5%', paddingBottom: sizes.SPACING_M },
});
