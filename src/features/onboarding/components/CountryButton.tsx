import { StyleSheet } from 'react-native';
import {
  selectSelectedCountry,
  selectSelectedLanguage,
  selectSelectedSecondaryCountry,
} from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { colors } from '#/ui/theme/theme';
import { CountryFlag } from './CountryFlag';

const ENGLISH = ['en_global', 'en_GB'];

/** Names the chosen country and language, and leads to their change. */
export function CountryButton({ onPress }: { onPress: () => void }) {
  const market = useSelect(selectSelectedCountry);
  const country = useSelect(selectSelectedSecondaryCountry);
  const language = useSelect(selectSelectedLanguage)?.value ?? '';
  const name = country.name ?? market.country.defaultMessage;
  return (
    <Button
      variant={BUTTON_VARIANTS.SECONDARY}
      size={BUTTON_SIZE_TYPES.SMALL}
      analyticsEvent={ANALYTICS_EVENTS.ONBOARDING_NEW_FLOW_COUNTRY_SELECTOR}
      onPress={onPress}
      iconLeft={<CountryFlag countryCode={country.countryCode ?? market.countryCode} />}
      styleWrapper={styles.button}
      styleText={styles.text}
    >
      {`${name} / ${ENGLISH.includes(language) ? 'EN' : language.toUpperCase()}`}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', borderRadius: 20 },
  text: { color: colors.TEXT_BLACK },
});
