import { StyleSheet, View } from 'react-native';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { H4, PS } from '#/ui/text/Text';
import { isNarrowScreen } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = { kind: RegisterStationInfo; isSelected: boolean; isFaded: boolean; onPress: () => void };

export const KindCard = ({ kind: { data }, isSelected, isFaded, onPress }: Props) => (
  <View style={isFaded && styles.faded}>
    <Touchable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.card, isSelected && styles.selected]}
    >
      <View style={styles.picture}>
        <Illustration source={data.station_image} width={SIDE} height={SIDE} resizeMode="cover" />
        {isSelected && <Icon name="check-circle" size={40} color={colors.TEXT_WHITE} style={styles.veil} />}
      </View>
      <View style={styles.texts}>
        <H4>{data.name}</H4>
        <PS color={colors.TEXT_GREY_MEDIUM}>{data.description}</PS>
      </View>
    </Touchable>
  </View>
);

const SIDE = isNarrowScreen ? 88 : 120;

const styles = StyleSheet.create({
  card: {
    ...inRow,
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_XXS,
    borderWidth: 4,
    borderRadius: sizes.RADIUS_L,
    borderColor: 'transparent',
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  selected: { borderColor: colors.BORDER_CONFIRM },
  faded: { opacity: 0.3 },
  picture: { width: SIDE, height: SIDE, borderRadius: sizes.RADIUS_M, overflow: 'hidden' },
  veil: { position: 'absolute', inset: 0, backgroundColor: 'rgba(16, 19, 24, 0.45)' },
  texts: { flex: 1, paddingRight: sizes.SPACING_XXS, gap: sizes.SPACING_XXS },
});
