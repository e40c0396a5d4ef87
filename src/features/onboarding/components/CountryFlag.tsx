import { StyleSheet } from 'react-native';
import { flags } from '#/assets/flags/flags';
import { RegionFlag } from '#/ui/picture/RegionFlag';

export const CountryFlag = ({ countryCode }: { countryCode?: string }) =>
  countryCode === 'GLOBAL' ? (
    <flags.GLOBAL style={styles.flag} />
  ) : (
    <RegionFlag code={countryCode} style={styles.flag} />
  );

const styles = StyleSheet.create({
  flag: { width: 24, height: 18, borderRadius: 4 },
});
