import { Platform, StyleSheet } from 'react-native';
import { flags, type FlagDrawing } from '#/assets/flags/flags';
import { ByFlag } from '#/ui/inputs/phone/ByFlag';
import { UsFlag } from '#/ui/listItems/UsFlag';
import { FN, P } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

const drawings: Record<string, FlagDrawing | undefined> = { ...flags, BY: ByFlag, US: UsFlag };

type Props = {
  countryCode?: string;
  /** The flag as a character, for countries without a drawing. */
  flag?: string;
};

/** Phones have every flag among their characters, many browsers have none. */
const hasFlagCharacters = Platform.OS !== 'web';

export function CountryFlag({ countryCode, flag }: Props) {
  const Drawing = drawings[countryCode ?? ''];
  if (Drawing) return <Drawing style={styles.drawing} />;
  return hasFlagCharacters ? <P style={styles.character}>{flag}</P> : <FN style={styles.code}>{countryCode}</FN>;
}

const frame = { width: 24, height: 18, borderRadius: 4 };

const styles = StyleSheet.create({
  drawing: frame,
  character: { width: frame.width, textAlign: 'center' },
  code: {
    ...frame,
    overflow: 'hidden',
    fontSize: 11,
    textAlign: 'center',
    color: colors.TEXT_GREY_MEDIUM,
    backgroundColor: colors.BACKGROUND_GREY_DARK,
  },
});
