import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { selectAppInfoParamsByCountry } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import { CountryButton } from '#/features/onboarding/components/CountryButton';
import { NewCountryLanguageModal } from '#/features/onboarding/components/NewCountryLanguageModal';
import messages, { useText } from '#/i18n/messages';
import { canExit, exitApp } from '#/platform/exitApp';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { H2, P } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { MaintenanceDrawing } from './MaintenanceDrawing';

/** The service is switched off for the market. It goes by itself when that is over, or with the choice of another one. */
export function VyMaintenance() {
  const text = useText();
  const markets = Object.values(useSelect(selectAppInfoParamsByCountry) ?? {});
  const isElsewhereOn = markets.some(({ disable_server: isOff }) => !isOff);
  const [isCountrySheetOpen, setIsCountrySheetOpen] = useState(false);

  useEffect(() => {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.MAINTENANCE, {});
  }, []);

  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
      {isElsewhereOn && <CountryButton onPress={() => setIsCountrySheetOpen(true)} />}
      <View style={styles.block}>
        <MaintenanceDrawing width={scale(150)} height={scale(120)} />
        <H2 style={styles.title}>{text(messages.app.makingUpdates.title)}</H2>
        <P style={styles.description}>{text(messages.app.makingUpdates.desc)}</P>
      </View>
      {canExit && (
        <Button styleWrapper={styles.button} onPress={exitApp}>
          {text(messages.app.button.closeApp)}
        </Button>
      )}
      <NewCountryLanguageModal isVisible={isCountrySheetOpen} close={() => setIsCountrySheetOpen(false)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: sizes.SPACING_M,
    paddingVertical: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  block: { flex: 1, ...centred },
  title: { marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  description: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
  button: { width: 'auto', alignSelf: 'stretch', marginHorizontal: sizes.SPACING_BASE, marginBottom: 20 },
});
