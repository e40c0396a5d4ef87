import { Fragment, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { DOMAINS, type MarketEntry } from '#/core/config/markets';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { RadioItem } from '#/ui/listItems/RadioItem';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { DynamicBottomModal } from '#/ui/sheet/DynamicBottomModal';
import { FN, H5, Heading } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { saveMarketChoice } from '../saveMarketChoice';
import { useMarketChoice } from '../useMarketChoice';
import { BorderSeparator } from './BorderSeparator';
import { CountryFlag } from './CountryFlag';

type Props = { onClose: () => void; selectedCountryCodeParent?: string; selectedLanguageParent?: string };

/** A sheet with all markets, and the languages of the marked one or, for the global market, its countries. */
export function CountryLanguage({
  onClose,
  selectedCountryCodeParent: market,
  selectedLanguageParent: language,
}: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const { stored, chosen, isGlobal, countries, fetched, languages, canSave, pickMarket, pickLanguage, pickCountry } =
    useMarketChoice({ market, language });
  const { countryLanguage, countryLanguagePicker, countryMismatchAlert } = messages.app;
  const { categories } = countryLanguage;

  const getCountryLabel = ({ country, countryPostfix }: MarketEntry) => `${text(country)} ${countryPostfix}`;

  function handleSavePress() {
    const entry = DOMAINS.find(({ countryCode }) => countryCode === chosen.market);
    const notice = entry && `${text(countryMismatchAlert.notification.countrySet)} ${getCountryLabel(entry)}.`;
    onClose();
    void saveMarketChoice(dispatch, { stored, chosen, notice: market || language ? notice : undefined });
  }

  const rows: ComponentProps<typeof RadioItem>[] = isGlobal
    ? countries.map((country) => ({
        icon: <CountryFlag countryCode={country.countryCode} />,
        text: country.name,
        selected: country.name === chosen.country.name,
        onPress: () => pickCountry(country),
      }))
    : languages.map(({ value, label }) => ({
        text: text(label),
        selected: value === chosen.language,
        onPress: () => pickLanguage(value),
      }));

  const marketSection = (
    <View>
      <H5 style={styles.section}>{text(categories.country.title)}</H5>
      {DOMAINS.map((entry) => (
        <Fragment key={entry.countryCode}>
          <RadioItem
            icon={entry.img}
            text={getCountryLabel(entry)}
            selected={entry.countryCode === chosen.market}
            onPress={() => pickMarket(entry.countryCode)}
          />
          <BorderSeparator />
        </Fragment>
      ))}
      <FN style={styles.note}>{text(categories.country.note)}</FN>
      <H5 style={styles.section}>{text(isGlobal ? countryLanguagePicker.onboarding : categories.language.title)}</H5>
    </View>
  );

  const title = `${text(categories.language.title)} & ${text(categories.country.title)}`;
  return (
    <DynamicBottomModal
      isVisible
      onClose={onClose}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      contentHeight="85%"
      handleComponent={() => (
        <>
          <Heading style={styles.padded}>{title}</Heading>
          <BorderSeparator />
        </>
      )}
      styleContainer={styles.list}
      list={{
        data: rows,
        keyExtractor: (row) => row.text,
        renderItem: ({ item }) => <RadioItem {...item} />,
        ListHeaderComponent: marketSection,
        ListEmptyComponent: isGlobal ? <ListPlaceholder isSmall {...fetched} /> : null,
        ItemSeparatorComponent: BorderSeparator,
      }}
      renderBottomComponent={() => (
        <View style={styles.foot}>
          <Button testId={testID.onboarding_button_saveChanges} disabled={!canSave} onPress={handleSavePress}>
            {text(categories.buttons.save)}
          </Button>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  padded: { padding: sizes.SPACING_BASE },
  list: { paddingHorizontal: sizes.SPACING_BASE },
  section: { marginTop: sizes.SPACING_M },
  note: { marginTop: sizes.SPACING_XS, color: colors.TEXT_GREY_MEDIUM },
  foot: { paddingTop: sizes.SPACING_S, paddingHorizontal: sizes.SPACING_BASE },
});
