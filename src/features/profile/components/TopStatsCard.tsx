import { StyleSheet, View } from 'react-native';
import type { PersonalImpact } from '#/api/records/impact';
import { DAYS } from '#/core/config/locales';
import { useSelect } from '#/core/store/useSelect';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectPersonalImpact } from '#/features/impact/impactSelectors';
import messages, { useText } from '#/i18n/messages';
import { HiddenView } from '#/ui/blocks/HiddenView';
import { Icon } from '#/ui/picture/Icon';
import { FN, H4 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { ImpactRow } from './ImpactRow';
import { OnceImpactIsKnown } from './OnceImpactIsKnown';
import { StatisticsCard } from './StatisticsCard';
import { disc } from '#/ui/theme/scaling';

const { impact } = messages.app;
const { statistics } = messages.app.profile;

/** It takes more packages than these to see one's top stats. */
const THRESHOLD = 50;

export function TopStatsCard() {
  const text = useText();
  const personal = useSelect(selectPersonalImpact);
  const hasEnough = useSelect(selectScans) > THRESHOLD;
  return (
    <StatisticsCard title={text(statistics.yourTopStats)} note={text(impact.syncedDaily)}>
      {hasEnough ? (
        <OnceImpactIsKnown rowCount={5}>
          {personal.has_data ? <TopStats {...personal} /> : <Locked isCollecting />}
        </OnceImpactIsKnown>
      ) : (
        <Locked />
      )}
    </StatisticsCard>
  );
}

function TopStats({
  top_recycled_brand: brand,
  top_recycled_product: product,
  top_recycled_material: material,
  top_recycled_day,
  top_category_name,
}: PersonalImpact) {
  const text = useText();
  const day = DAYS[top_recycled_day ?? ''];
  return (
    <>
      <ImpactRow
        icon={brand?.image}
        title={text(impact.topBrand)}
        info={brand?.name}
        type="brand"
        brandId={brand?.id}
      />
      <ImpactRow icon={product?.image} title={text(impact.topProduct)} info={product?.name} />
      <ImpactRow icon={material?.image} isMaterial title={text(impact.topMaterial)} info={material?.name} />
      <ImpactRow icon="calendar" title={text(impact.topDay)} info={day && text(day)} />
      <ImpactRow icon="category" title={text(impact.topCategory)} info={top_category_name} isHideBorder />
    </>
  );
}

function Locked({ isCollecting }: { isCollecting?: boolean }) {
  const text = useText();
  return (
    <>
      <View aria-hidden>
        {[0, 1, 2].map((place) => (
          <ImpactRow key={place} icon="calendar" title={text(statistics.recycledPackages)} info="2" isHideBorder />
        ))}
      </View>
      <HiddenView>
        <View style={styles.message}>
          <View style={[styles.holder, isCollecting && styles.collecting]}>
            {isCollecting ? <Icon name="reload" /> : <Icon name="lock" color={colors.TEXT_WHITE} />}
          </View>
          <H4 style={styles.centred}>{text(isCollecting ? statistics.collectingData : statistics.recycle50)}</H4>
          {isCollecting && <FN style={styles.centred}>{text(statistics.availableTomorrow)}</FN>}
        </View>
      </HiddenView>
    </>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_M },
  holder: { ...disc(48), backgroundColor: colors.BACKGROUND_BLACK },
  collecting: { backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT },
  centred: { textAlign: 'center' },
});
