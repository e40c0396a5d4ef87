import { StyleSheet, View } from 'react-native';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { getRecyclingListById } from '#/features/household/recyclingBagGroups';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { selectRecyclingBag } from '../scannerSelectors';
import { useFetchedBag } from '../useFetchedBag';
import { BagCircle, PackageSlot } from './bagStrip';

/** The last packages of the bag that the user scans into, and the way to that bag. */
export function ProductPreviewV2() {
  const bag = useSelect(selectSelectedRecyclingBag);
  const packages = getRecyclingListById(useSelect(selectRecyclingBag), bag.id);
  const { phase } = useFetchedBag({ eachVisit: true });
  if (phase === 'awaited') return null;

  const [first, second] = packages;
  return (
    <View style={styles.row}>
      <FadeInWrapper key={first?.id} duration={500}>
        <PackageSlot item={first} />
      </FadeInWrapper>
      <PackageSlot item={second} />
      <BagButton
        name={bag.id ? bag.name : undefined}
        color={bag.color}
        amount={phase === 'ready' ? packages.length : undefined}
      />
    </View>
  );
}

function BagButton({ name, color, amount }: { name?: string; color?: string; amount: number | undefined }) {
  const text = useText();
  const title = name || text(messages.app.houseHold.privateBag);
  return (
    <AnalyticsTouchable
      accessibilityLabel={amount === undefined ? title : `${title}, ${amount}`}
      analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANS_SCAN_CART}
      analyticsEventPayload={{ origin: 'scanner' }}
      onPress={() => navigate(RECYCLING_BAG)}
    >
      <BagCircle color={color} amount={amount} />
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
