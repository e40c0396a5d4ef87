import { StyleSheet } from 'react-native';
import { H6 } from '#/ui/text/Text';
import { colors, FONT_BOLD } from '#/ui/theme/theme';

export const CampaignLabel = ({ children }: { children: string }) => (
  <H6 color={colors.TEXT_GREEN} style={styles.label}>
    {children}
  </H6>
);

const styles = StyleSheet.create({ label: { textTransform: 'uppercase', fontFamily: FONT_BOLD } });
