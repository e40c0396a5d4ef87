import { StyleSheet } from 'react-native';
import { FONT_BOLD } from '#/core/limits';
import { H6 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

export const CampaignLabel = ({ children }: { children: string }) => (
  <H6 color={colors.TEXT_GREEN} style={styles.label}>
    {children}
  </H6>
);

const styles = StyleSheet.create({ label: { textTransform: 'uppercase', fontFamily: FONT_BOLD } });
