import { StyleSheet, View } from 'react-native';
import { SortingBins } from '#/assets/illustrations/SortingBins';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { Loader } from '#/ui/Loader';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { FN, H4 } from '#/ui/text/Text';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { centred, colors, inRow, sizes } from '#/ui/theme/theme';
import { PulsatingWrapper } from './PulsatingWrapper';

const { location } = messages.app.scanner.demo.map;
const { details, materials, metersAway } = messages.app.stationCard;

const Fact = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={24} color={colors.TEXT_GREY_LIGHT} />
    <FN color={colors.TEXT_GREY_LIGHT}>{children}</FN>
  </View>
);

type Props = { isVisible: boolean; isRecycling: boolean; onRecyclePress: () => void };

/** The demo's drop-off location. */
export function AvailableStationCard({ isVisible, isRecycling, onRecyclePress }: Props) {
  const text = useText();
  if (!isVisible) return null;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.picture}>
          <SortingBins width={44} height={22} />
        </View>
        <View style={styles.fill}>
          <H4 numberOfLines={1}>{text(location.title)}</H4>
          <View style={[styles.row, styles.facts]}>
            <Fact icon="distance">{`10 ${text(metersAway)}`}</Fact>
            <Fact icon="plastic">{`6 ${text(materials)}`}</Fact>
          </View>
        </View>
      </View>
      {!isSmallScreenHeightBase && <Border />}
      <View style={styles.buttons}>
        <View style={styles.fill}>
          <Button variant={BUTTON_VARIANTS.TERTIARY} disabled>
            {text(details)}
          </Button>
        </View>
        <View style={styles.fill}>
          <PulsatingWrapper isActive={!isRecycling}>
            <Button
              accessibilityLabel={text(location.cta)}
              aria-busy={isRecycling}
              disabled={isRecycling}
              styleWrapper={[styles.dropOff, isRecycling && styles.busy]}
              onPress={onRecyclePress}
            >
              {isRecycling ? <Loader aria-hidden /> : text(location.cta)}
            </Button>
          </PulsatingWrapper>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: sizes.SPACING_S,
    marginHorizontal: sizes.SPACING_BASE,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 4px 20px rgba(16, 19, 24, 0.16)',
  },
  row: { ...inRow, gap: sizes.SPACING_S },
  fill: { flex: 1 },
  picture: {
    width: 52,
    height: 52,
    ...centred,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  facts: { flexWrap: 'wrap', rowGap: 0 },
  fact: { ...inRow, gap: sizes.SPACING_XXS },
  buttons: { ...inRow, gap: sizes.SPACING_XS },
  dropOff: { paddingHorizontal: sizes.SPACING_XS },
  busy: { backgroundColor: colors.BACKGROUND_GREEN_DARK },
});
