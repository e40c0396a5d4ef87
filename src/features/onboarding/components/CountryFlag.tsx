import { StyleSheet } from 'react-native';
import type { FlagName } from '#/assets/flags/FlagPicture';
import { flags } from '#/assets/flags/flags';
import { P } from '#/ui/text/Text';

type Props = { countryCode?: string; /** The flag as a character, for countries without a drawing. */ flag?: string };

export function CountryFlag({ countryCode, flag }: Props) {
  const Drawing = flags[countryCode as FlagName] as (typeof flags)[FlagName] | undefined;
  return Drawing ? <Drawing style={styles.drawing} /> : <P style={styles.character}>{flag}</P>;
}

const styles = StyleSheet.create({
  drawing: { width: 24, height: 18, borderRadius: 4 },
  character: { width: 24, textAlign: 'center' },
});
