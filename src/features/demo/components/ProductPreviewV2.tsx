import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import { BagCircle, CONTROL_SIZE, PackageSlot } from '#/features/scanner/components/bagStrip';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { PulsatingWrapper } from './PulsatingWrapper';
import { Tooltip } from './Tooltip';

const { preview, tooltip2, tooltip3 } = messages.app.scanner.demo;

type Props = {
  items?: ScanRecord[];
  isBagTooltipVisible?: boolean;
  /** The drop-off button works only while it shows. */
  isDropoffTooltipVisible?: boolean;
  isAnimationActive?: boolean;
  openCard: (item: ScanRecord) => void;
  closeBagTooltip?: () => void;
  onRecyclePress?: () => void;
};

/** The demo's bag and its drop-off button, over the tooltips that explain them. */
export function ProductPreviewV2({
  items = [],
  isBagTooltipVisible,
  isDropoffTooltipVisible,
  isAnimationActive = false,
  openCard,
  closeBagTooltip,
  onRecyclePress,
}: Props) {
  const text = useText();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <PackageSlot item={items.length === 1 ? items[0] : undefined} openCard={openCard} />
        <PackageSlot />
        <View accessible role="img" aria-label={`${text(messages.app.houseHold.privateBag)}, ${items.length}`}>
          <BagCircle color={colors.TEXT_GREEN} amount={items.length} />
        </View>
        <PulsatingWrapper isActive={isAnimationActive} style={styles.frame}>
          <Button
            variant={BUTTON_VARIANTS.TERTIARY}
            size={BUTTON_SIZE_TYPES.SMALL}
            iconLeft="recycle-filled"
            disabled={!isDropoffTooltipVisible}
            styleWrapper={styles.button}
            onPress={() => onRecyclePress?.()}
          >
            {text(preview.button)}
          </Button>
        </PulsatingWrapper>
      </View>
      <Tooltip
        visible={isBagTooltipVisible}
        message={text(tooltip2.title)}
        description={text(tooltip2.desc)}
        arrowDirection="top"
        arrowPosition={{ left: CONTROL_SIZE / 2 }}
        showButton
        onClose={closeBagTooltip}
      />
      <Tooltip
        visible={isDropoffTooltipVisible}
        message={text(tooltip3.title)}
        description={text(tooltip3.desc)}
        arrowDirection="top"
        arrowPosition={{ left: '80%' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_BASE, pointerEvents: 'box-none' },
  row: { ...inRow, gap: 6, paddingHorizontal: 10 },
  frame: { marginLeft: 'auto', borderRadius: 100 },
  button: { height: CONTROL_SIZE, paddingHorizontal: sizes.SPACING_S, borderRadius: 32 },
});
