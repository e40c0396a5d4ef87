import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { Splash } from '#/assets/brand/Splash';
import { selectIsAppReady, selectShowCheckNetworkPopup, selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { formatMessage } from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { windowSize } from '#/platform/windowSize';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { check, maintenancePopup } = messages.app.app;

const PulsatingLogo = lazyComponent(() => import('./PulsatingLogo'), 'PulsatingLogo', Logo);

/** Lies behind the app until that is ready, and says what keeps it waiting. */
export function StartSplash() {
  const isReady = useSelect(selectIsAppReady);
  const isOffline = useSelect(selectShowCheckNetworkPopup);
  const isServiceDown = useSelect(selectShowMaintenancePopup);
  if (isReady) return null;
  const trouble = isOffline ? check.internetConnection : isServiceDown ? maintenancePopup.text : undefined;
  return (
    <View style={styles.container}>
      <View style={StyleSheet.absoluteFill}>
        <Splash {...windowSize} />
      </View>
      <PulsatingLogo />
      <PS role="status" color={colors.TEXT_WHITE} style={styles.trouble}>
        {formatMessage(trouble)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    ...StyleSheet.absoluteFill,
    height: windowSize.height,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  trouble: { position: 'absolute', bottom: '25%', paddingHorizontal: sizes.SPACING_L, textAlign: 'center' },
});
