import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { Splash } from '#/assets/brand/Splash';
import { selectShowCheckNetworkPopup, selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { useIsPartMissing } from '#/platform/lazyComponent/loadPatiently';
import { splash } from '#/platform/splash';
import { windowSize } from '#/platform/windowSize';
import { PulsatingElement } from '#/ui/PulsatingElement';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { check, maintenancePopup } = messages.app.app;

/**
 * Lies behind the app until that has drawn a screen, and says what keeps it waiting. The phone's launch screen covers
 * it until there is something to see.
 */
export function StartSplash({ isOver }: { isOver: boolean }) {
  const text = useText();
  const isOffline = useSelect(selectShowCheckNetworkPopup);
  const isPartMissing = useIsPartMissing();
  const isServiceDown = useSelect(selectShowMaintenancePopup);
  const trouble = isOffline || isPartMissing ? check.internetConnection : isServiceDown && maintenancePopup.text;

  useEffect(() => {
    if (isOver || trouble) splash.hide();
  }, [isOver, trouble]);

  if (isOver) return null;
  return (
    <View style={styles.container}>
      <View style={StyleSheet.absoluteFill}>
        <Splash {...windowSize} />
      </View>
      <PulsatingElement>
        <Logo />
      </PulsatingElement>
      <PS role="status" color={colors.TEXT_WHITE} style={styles.trouble}>
        {trouble && text(trouble)}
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
