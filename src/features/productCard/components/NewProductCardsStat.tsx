import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { selectIsHideJourneyTab, selectIsHideXpVisibility } from '#/core/appInfo/accessLevels';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { getRewardData } from '#/core/rewards/getRewardData';
import { MISSING_DATA } from '#/features/packageData/missingData';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from '#/ui/button/AnalyticsTouchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { H5, PS } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { FROM_PRODUCT_CARD, useAskAboutPackage, type QuestionedPackage } from '../useAskAboutPackage';

const { scannedProduct, scanner, history } = messages.app;

type Props = QuestionedPackage & {
  scan?: ProductScan;
  /** The material is what the user is asked for first. */
  isMaterialInfoMissing?: boolean;
  isDemoScan?: boolean;
};

/** What a package is made of, what recycling it saves, and the experience that scanning it has brought. */
export function NewProductCardsStat({ scan, isMaterialInfoMissing, isDemoScan, ...questioned }: Props) {
  const text = useText();
  const ask = useAskAboutPackage(questioned);
  const appCountry = useSelect(selectAppCountry);
  const isHideJourneyTab = useSelect(selectIsHideJourneyTab);
  const isHideXpVisibility = useSelect(selectIsHideXpVisibility);
  if (!scan) return null;

  const { material, value, scanReward, sameMultiItems } = scan;
  const rewardXp = getRewardData(scanReward, appCountry).xp ?? 0;
  const xp = isDemoScan ? scan.xp : rewardXp * (sameMultiItems || 1);
  const hasXp = isDemoScan || Boolean(xp && !isHideJourneyTab && !isHideXpVisibility);
  // A sum over several packages carries floating-point noise.
  const co2 = ExchangeCurrencyHelper.floatify(value?.co2 ?? 0);

  return (
    <View style={styles.row}>
      {isMaterialInfoMissing ? (
        <Chip
          icon={<Icon name="plus" color={colors.BRAND_GREEN_MEDIUM} />}
          style={styles.question}
          onPress={() => ask(MISSING_DATA.MATERIAL)}
          analyticsEvent={ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_ADD_MATERIAL}
          analyticsEventPayload={FROM_PRODUCT_CARD}
        >
          <H5 numberOfLines={1} color={colors.BRAND_GREEN_MEDIUM}>
            {text(scanner.productCard.addPackage.material.button)}
          </H5>
        </Chip>
      ) : (
        <Chip
          icon={
            material?.name ? (
              <Illustration
                source={material.image}
                isVisible={Boolean(material.image)}
                size={24}
                width={24}
                height={24}
              />
            ) : (
              <Icon name="recyclable" color={colors.BRAND_GREEN_MEDIUM} />
            )
          }
          value={material?.name || text(scanner.newProductCards.new.material)}
        />
      )}
      <Chip
        icon={<TagDrawing name="co2" label={co2 ? undefined : text(history.common.co2)} />}
        value={co2 ? `~${co2}g ${text(history.common.co2)}` : text(scannedProduct.co2.noData)}
        isFaint={!co2}
        onPress={IntercomService.openCo2Article}
      />
      {hasXp && <Chip icon={<TagDrawing name="xp" label={text(scanner.productCard.xp)} />} value={xp} isFaint={!xp} />}
    </View>
  );
}

type ChipProps = AnalyticsTouchableProps & {
  icon?: ReactNode;
  value?: string | number;
  /** There is nothing to tell. */
  isFaint?: boolean;
  style?: StyleProp<ViewStyle>;
};

function Chip({ icon, value, isFaint, children, style, ...press }: ChipProps) {
  const content = (
    <>
      {icon}
      {children ?? (
        <PS numberOfLines={1} color={isFaint ? colors.TEXT_GREY_LIGHT : undefined} style={styles.value}>
          {value}
        </PS>
      )}
    </>
  );
  if (!press.onPress) return <View style={[styles.chip, style]}>{content}</View>;
  return (
    <AnalyticsTouchable {...press} style={[styles.chip, style]}>
      {content}
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XS, marginTop: sizes.SPACING_S },
  chip: {
    maxWidth: '100%',
    height: 32,
    ...inRow,
    gap: sizes.SPACING_XXS,
    paddingLeft: 3,
    paddingRight: sizes.SPACING_S,
    ...outlined,
    borderRadius: 16,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  question: { borderColor: colors.BRAND_GREEN_MEDIUM },
  value: { flexShrink: 1 },
});
