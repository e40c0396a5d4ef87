import { Fragment, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Radio } from '#/ui/listItems/Radio';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Touchable } from '#/ui/button/Touchable';
import { H4, P } from '#/ui/text/Text';
import { inRow, outlined, sizes } from '#/ui/theme/theme';
import { registrationSteps, type RegistrationStep } from '../registrationSteps';
import { useCountryChoice } from '../useCountryChoice';
import { useFetchedCountries } from '../useFetchedCountries';
import { BorderSeparator } from './BorderSeparator';
import { ChooseCountryModal } from './ChooseCountryModal';
import { CountryFlag } from './CountryFlag';

type Props = {
  /** Goes on with the first run. */
  setRegistrationStep?: (step: RegistrationStep) => void;
  /** Closes the sheet around the chooser. */
  close?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  mainWrapperStyle?: StyleProp<ViewStyle>;
};

/** The country that the user lives in, and one of the languages that the app speaks there. */
export function NewChooseLanguage({ setRegistrationStep, close, wrapperStyle, mainWrapperStyle }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const storedMarket = useSelect(selectSelectedCountry);
  const { countries, country, market, language, languages, isChanged, pickCountry, pickLanguage } = useCountryChoice();
  const fetched = useFetchedCountries();
  const [isCountrySheetOpen, setIsCountrySheetOpen] = useState(false);

  function save() {
    if (close && !isChanged) return close();
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEVICE_SETTINGS_COUNTRY_LANGUAGE_CHOSEN, {
      chosenLanguage: language ?? 'en',
      chosenCountryCode: market,
      secondaryCountryState: country ?? {},
    });
    dispatch(AppSettingsActions.setLocale(language ?? 'en'));
    // The market's workflow reads the country at once.
    dispatch(AppSettingsActions.setSecondaryCountry(country ?? {}));
    dispatch(AppSettingsActions.setCountry(market));
    dispatch(AppSettingsActions.setTobrinOnboardingSeen(true));
    setRegistrationStep?.(registrationSteps.loginOrCreateAccount);
    close?.();
  }

  if (fetched.phase !== 'ready') return <ListPlaceholder isSmall {...fetched} />;
  return (
    <View style={[styles.column, mainWrapperStyle]}>
      <View style={[styles.frame, styles.row]}>
        <CountryFlag countryCode={(country ?? storedMarket).countryCode} />
        <H4 numberOfLines={1} style={styles.label}>
          {country?.name ?? storedMarket.country.defaultMessage}
        </H4>
        <Button
          variant={BUTTON_VARIANTS.TERTIARY}
          size={BUTTON_SIZE_TYPES.SMALL}
          onPress={() => setIsCountrySheetOpen(true)}
          styleWrapper={styles.change}
        >
          {text(messages.app.onboarding.button.choose)}
        </Button>
      </View>
      <ScrollContainer
        role="radiogroup"
        nestedScrollEnabled
        alwaysBounceVertical={false}
        style={[styles.frame, wrapperStyle]}
      >
        {languages.map(({ value, label }, index) => (
          <Fragment key={value}>
            {index > 0 && <BorderSeparator />}
            <Touchable
              testID={testID.LANGUAGE}
              role="radio"
              aria-checked={value === language}
              onPress={() => pickLanguage(value)}
              style={styles.row}
            >
              <P numberOfLines={1} style={styles.label}>
                {text(label)}
              </P>
              <Radio selected={value === language} />
            </Touchable>
          </Fragment>
        ))}
      </ScrollContainer>
      <Button onPress={save}>{text(messages.app.onboarding.button.continue)}</Button>
      <ChooseCountryModal
        isVisible={isCountrySheetOpen}
        close={() => setIsCountrySheetOpen(false)}
        activeCountryList={countries}
        setChosenCountry={(picked) => {
          pickCountry(picked);
          setIsCountrySheetOpen(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_BASE },
  frame: {
    width: '100%',
    paddingHorizontal: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: sizes.RADIUS_M,
  },
  row: { minHeight: 44, ...inRow, gap: sizes.SPACING_S },
  label: { flex: 1 },
  change: { alignSelf: 'center', marginRight: -sizes.SPACING_S, paddingHorizontal: sizes.SPACING_S, borderRadius: 20 },
});
