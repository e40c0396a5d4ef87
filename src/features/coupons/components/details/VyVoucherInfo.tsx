import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Redeem } from '#/api/records/redeem';
import type { Voucher } from '#/api/records/voucher';
import { TAG_SIZE, TAG_TYPE, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { dayjs } from '#/core/dates/dayjs';
import { useToday } from '#/core/dates/useToday';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { openWebLink } from '#/services/links/openWebLink';
import { Touchable } from '#/ui/button/Touchable';
import { CardTag } from '#/ui/cardTag/CardTag';
import { FN, H1, H5, H6, PS, Text } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { WarnBlock } from '#/ui/WarnBlock';
import { getIsCouponRedeemed } from '../../availability';
import { useStatusTexts } from '../../cardStatus';
import { hasCode } from '../../couponCode';
import { VoucherDetailsCartBlock } from './VoucherDetailsCartBlock';

const { coupon, common, voucher, vouchers } = messages.app;

/** The service's null is a limit too. */
const isSet = (limit?: number | null) => limit === null || Number.isFinite(limit);

const isLimited = ({ userLimit, userLimitPerInterval, userRedeemInterval }: Voucher) =>
  isSet(userLimit) || (isSet(userLimitPerInterval) && isSet(userRedeemInterval));

type Props = {
  data: Voucher;
  /** The user's own copy, which may end before the coupon does. */
  redeem?: Redeem;
  mode?: string;
  nextPossibleRedeem?: NextPossibleRedeem;
  isCartInputEnabled?: boolean;
};

/** The text of a coupon's page: what it is, where it is good, and on which terms. */
export function VyVoucherInfo({ data, redeem, mode, nextPossibleRedeem, isCartInputEnabled }: Props) {
  const text = useText();
  const money = useMoney();
  const { title, couponMethod, cashback, description, url, urlTitle, stores, rules, notificationInfo } = data;
  const isCashback = mode === VOUCHER_SCREEN_MODES.RECEIPT;
  const end = dayjs(redeem?.validTo ?? data.redeemEndDate);

  return (
    <View style={styles.column}>
      <StatusTags {...nextPossibleRedeem} />
      <H1>{title}</H1>
      {couponMethod === 'money' && cashback?.cash ? (
        <Text type="header-2">{money.format(money.fromBaseRounded(cashback.cash))}</Text>
      ) : null}
      {isCashback && (
        <VoucherDetailsCartBlock
          data={data}
          nextPossibleRedeem={nextPossibleRedeem}
          cartInputEnabled={isCartInputEnabled}
        />
      )}
      {description || url ? (
        <Section title={text(coupon.category.description.label)}>
          {description ? <PS>{description}</PS> : null}
          {url ? (
            <Touchable role="link" onPress={() => openWebLink(url)} style={styles.link}>
              <H5 color={colors.TEXT_GREEN}>{urlTitle || text(vouchers.voucherInfo.readMore.text)}</H5>
            </Touchable>
          ) : null}
        </Section>
      ) : null}
      {stores.length > 0 && (
        <Section title={text(isCashback ? voucher.label.receipt.stores : voucher.label.stores)}>
          <PS>{stores.join('\n\n')}</PS>
        </Section>
      )}
      {isLimited(data) && rules.length > 0 && (
        <Section title={text(common.terms.rules)}>
          {rules.map((rule, index) => (
            <Rule key={index}>{rule}</Rule>
          ))}
          {hasCode(data) && (
            <>
              {end.isValid() && <Rule>{`${text(voucher.body.validUntil)} ${end.format('YYYY-MM-DD')}`}</Rule>}
              <FN color={colors.TEXT_GREY_LIGHT}>{text(voucher.footer.disclaimer)}</FN>
              {notificationInfo ? <WarnBlock iconName="info" text={notificationInfo} /> : null}
            </>
          )}
        </Section>
      )}
    </View>
  );
}

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <H6 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.heading}>
      {title}
    </H6>
    <View style={styles.box}>{children}</View>
  </View>
);

const Rule = ({ children }: PropsWithChildren) => (
  <View style={styles.rule}>
    <PS aria-hidden>•</PS>
    <PS style={styles.ruleText}>{children}</PS>
  </View>
);

const tag = (tagText?: string) => ({ tagText, isVisible: tagText });
const hint = (tagText?: string) => ({ ...tag(tagText), tagSize: TAG_SIZE.SMALL });

/** A coupon's state on its own page. The large tags reach up onto the picture above. */
export function StatusTags({ date, ...flags }: NextPossibleRedeem) {
  const isRedeemed = getIsCouponRedeemed(date, useToday()) && !flags.soldOut;
  const { redeemed, soldOut, fewLeft, expiresSoon, availableAgain } = useStatusTexts({
    ...flags,
    isRedeemed,
    availableAgainDate: isRedeemed ? date : null,
  });
  return (
    <>
      <View style={styles.onPicture}>
        <CardTag tagType={TAG_TYPE.REDEEMED} {...tag(redeemed)} />
        <CardTag tagType={TAG_TYPE.SOLD_OUT} {...tag(soldOut)} />
      </View>
      {Boolean(fewLeft || expiresSoon || availableAgain) && (
        <View style={styles.hints}>
          <CardTag tagType={TAG_TYPE.FEW_LEFT} {...hint(fewLeft)} />
          <CardTag tagType={TAG_TYPE.EXPIRE_SOON} {...hint(expiresSoon)} />
          <CardTag tagType={TAG_TYPE.AVAILABLE_AGAIN} {...hint(availableAgain)} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_S },
  section: { gap: sizes.SPACING_XS, marginTop: sizes.SPACING_XXS },
  heading: { textTransform: 'uppercase' },
  box: {
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  link: { alignSelf: 'flex-start', minHeight: 24, justifyContent: 'center' },
  rule: { flexDirection: 'row', gap: sizes.SPACING_XS },
  ruleText: { flex: 1 },
  onPicture: { position: 'absolute', top: -60, left: 0, flexDirection: 'row' },
  hints: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XXS },
});
