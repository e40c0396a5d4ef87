import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, sizes } from '#/ui/theme/theme';
import { BalanceTags } from './BalanceTags';
import { NotificationsIcon } from './NotificationsIcon';

type Props = {
  /** The screen that shows the header. */
  page?: 'DASHBOARD' | 'REWARDS';
  styles?: StyleProp<ViewStyle>;
};

/** The user's balance and the news bell. */
export const MainHeaderComponents = ({ page, styles: style }: Props) => (
  <View style={[styles.row, style]}>
    <View>
      <BalanceTags />
    </View>
    <NotificationsIcon page={page} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_XS,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
});
