import { StyleSheet, View } from 'react-native';
import { Text } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

type Props = { count: number | string; isInactive: boolean };

/** Stands for many stations. */
export const VyStationsClusterMarker = ({ count, isInactive }: Props) => (
  <View style={[styles.disc, isInactive && styles.inactive]}>
    <Text type="header-2" color={colors.TEXT_WHITE}>
      {count}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  disc: { ...disc(48), backgroundColor: colors.BACKGROUND_GREEN_DARK },
  inactive: { backgroundColor: colors.TEXT_GREY_LIGHT },
});
