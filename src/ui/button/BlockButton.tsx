import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../picture/Icon';
import { P } from '../text/Text';
import { colors, inRow } from '../theme/theme';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from './AnalyticsTouchable';

type Props = Pick<AnalyticsTouchableProps, 'onPress' | 'analyticsEvent' | 'analyticsEventPayload' | 'testId'> & {
  title?: string;
  iconName: IconName;
  noBorder?: boolean;
  /** Only looks switched off. */
  disabledStateOpacity?: boolean;
};

/** A row of a list that leads on. */
export const BlockButton = ({ title, iconName, noBorder, disabledStateOpacity, ...props }: Props) => (
  <View style={[styles.block, noBorder && styles.noBorder]}>
    <AnalyticsTouchable {...props} activeOpacity={0.5} style={[styles.row, disabledStateOpacity && styles.dimmed]}>
      <Icon name={iconName} size={24} style={styles.icon} />
      {title ? <P style={styles.title}>{title}</P> : null}
      <Icon name="arrow-right" size={22} color={colors.TEXT_GREY_LIGHT} />
    </AnalyticsTouchable>
  </View>
);

const styles = StyleSheet.create({
  block: { width: '100%', borderBottomWidth: 1, borderBottomColor: colors.BORDER_GREY },
  noBorder: { borderBottomWidth: 0 },
  row: { width: '100%', ...inRow, padding: 16 },
  dimmed: { opacity: 0.5 },
  icon: { width: 24, maxHeight: 24, marginRight: 8 },
  title: { flex: 1 },
});
