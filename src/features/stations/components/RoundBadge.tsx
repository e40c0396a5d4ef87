import { StyleSheet, View } from 'react-native';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Loader } from '#/ui/Loader';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { BTN } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, inRow } from '#/ui/theme/theme';

/** Kept free for the map's buttons. */
const BESIDE = 64;

type Props = { text: string; icon?: IconName; loader?: boolean; isVisible: boolean; color?: string };

/** Says over the map what is going on. */
export const RoundBadge = ({ text, icon, loader, isVisible, color = colors.BACKGROUND_GREEN_MEDIUM }: Props) =>
  isVisible && (
    <View pointerEvents="none" style={styles.row}>
      <AccessibleView role="status" style={[styles.pill, { backgroundColor: color }]}>
        {loader && <Loader />}
        {icon && <Icon name={icon} size={22} color={colors.TEXT_WHITE} />}
        <BTN numberOfLines={3} color={colors.TEXT_WHITE} style={styles.text}>
          {text}
        </BTN>
      </AccessibleView>
    </View>
  );

const styles = StyleSheet.create({
  row: { position: 'absolute', zIndex: 10, top: 22, right: 0, left: 0, alignItems: 'center' },
  pill: {
    maxWidth: windowWidth - 2 * BESIDE,
    minHeight: 48,
    ...inRow,
    gap: 9,
    paddingVertical: 6,
    paddingLeft: 16,
    paddingRight: 24,
    borderRadius: 40,
  },
  text: { flexShrink: 1, lineHeight: 17 },
});
