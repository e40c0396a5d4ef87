import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GreyChest, HurryBadge, TreasureChest, WaitingBadge } from '#/assets/illustrations/missionDrawings';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { Icon } from '#/ui/picture/Icon';
import { FN, H6 } from '#/ui/text/Text';
import { colors, FONT_BOLD, inRow } from '#/ui/theme/theme';

const { commons, scanner } = messages.app;

/** A number counts as set unless it is 0. */
type Flag = boolean | number;

export type RewardChips = {
  isTreasure?: boolean;
  treasureCount?: number;
  isTreasureDisable?: boolean;
  /** Absent when the chest has expired already. */
  isTreasureExpireSoon?: boolean;
  isXp?: Flag;
  xpCount?: number;
  isCash?: Flag;
  /** In the service's base currency. */
  cashCount?: number;
  isPoints?: Flag;
  pointsCount?: number;
};

type Props = RewardChips & {
  /** A bare row, without the box. */
  isSummary?: boolean;
  isFromHistory?: boolean;
  expireDateText?: string;
  missionStatus?: string;
};

/** What a mission gives or gave. */
export function RewardsSummary({ isSummary, isFromHistory, expireDateText, missionStatus, ...chips }: Props) {
  const text = useText();
  const { isTreasure, isTreasureExpireSoon, isXp } = chips;
  const isFailed = missionStatus === 'FAILED';
  const Chest = chips.isTreasureDisable || (isSummary && isFailed) ? GreyChest : TreasureChest;
  const Badge = isTreasureExpireSoon ? HurryBadge : WaitingBadge;
  const hasBadge = isSummary ? isTreasureExpireSoon !== undefined && !isFailed : isFromHistory;

  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrencySymbol);
  const money = ExchangeCurrencyHelper.CurrencyWithMoney(chips.cashCount, rate, currency);

  const chip = (isShown: Flag | undefined, picture: ReactNode, amount?: string | number | null) =>
    isShown ? (
      <View style={styles.chip}>
        <View>{picture}</View>
        {amount ? <FN color={isFailed ? colors.MAIN_GRAY_500 : undefined}>{amount}</FN> : null}
      </View>
    ) : null;

  const chest = (
    <>
      <Chest width={24} height={24} />
      {hasBadge && (
        <View style={styles.badge}>
          <Badge width={16} height={16} />
        </View>
      )}
    </>
  );
  const row = (
    <View style={[styles.row, isSummary && styles.atEnd]}>
      {chip(isTreasure, chest, chips.treasureCount)}
      {chip(chips.isCash, <TagDrawing name="cash" style={styles.picture} />, money)}
      {chip(
        chips.isPoints,
        <TagDrawing name="points" label={text(commons.curencies.points)} style={styles.picture} />,
        chips.pointsCount,
      )}
      {!isSummary && isTreasure && isXp ? <Icon name="plus" size={12} /> : null}
      {chip(isXp, <TagDrawing name="xp" label={text(scanner.productCard.xp)} style={styles.picture} />, chips.xpCount)}
    </View>
  );
  if (isSummary) return row;

  return (
    <View style={styles.box}>
      <View style={styles.content}>
        <H6 style={styles.heading}>{text(messages.app.mission.reward)}</H6>
        {row}
      </View>
      {isTreasure && isFromHistory && expireDateText ? (
        <ExpiryStrip day={expireDateText} isSoon={isTreasureExpireSoon} />
      ) : null}
    </View>
  );
}

function ExpiryStrip({ day, isSoon }: { day: string; isSoon?: boolean }) {
  const text = useText();
  const color = isSoon ? colors.TEXT_WHITE : colors.TEXT_BLACK;
  return (
    <AnalyticsTouchable
      style={[styles.strip, isSoon && styles.urgent]}
      analyticsEvent={ANALYTICS_EVENTS.MISSION_HISTORY_CLICK_BS_INTERCOM}
      onPress={() => IntercomService.openMissionsTabPageArticle()}
    >
      <FN color={color} style={styles.expiry}>
        {text(messages.app.mission.treasureExpires)}{' '}
        <FN color={color} style={styles.day}>
          {day}
        </FN>
      </FN>
      <Icon name="help-filled" size={18} color={isSoon ? color : colors.TEXT_GREY_MEDIUM} />
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', borderWidth: 1, borderRadius: 16, borderColor: colors.MAIN_GRAY_300 },
  content: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  heading: { textTransform: 'uppercase' },
  row: {
    flexShrink: 1,
    ...inRow,
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 12,
    rowGap: 4,
  },
  atEnd: { justifyContent: 'flex-end' },
  chip: { ...inRow, gap: 4 },
  picture: { width: 24, height: 24 },
  badge: { position: 'absolute', top: -4, right: -6 },
  strip: {
    minHeight: 38,
    ...inRow,
    justifyContent: 'center',
    gap: 4,
    marginTop: 4,
    paddingHorizontal: 8,
    backgroundColor: '#E7E7E8',
  },
  urgent: { backgroundColor: '#B70C2C' },
  expiry: { flexShrink: 1 },
  day: { fontFamily: FONT_BOLD },
});
