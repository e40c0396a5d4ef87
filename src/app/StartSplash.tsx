import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { Splash } from '#/assets/brand/Splash';
import { selectShowCheckNetworkPopup, selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { useIsPartMissing } from '#/platform/lazyComponent/loadWithRetries';
import { splash } from '#/platform/splash';
import { windowSize } from '#/platform/windowSize';
import { PulsatingElement } from '#/ui/PulsatingElement';
import { PS } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';

const { check, maintenancePopup } = messages.app.app;

/** What keeps the app waiting, if the user has to know of it. */
function useTrouble() {
  const isOffline = useSelect(selectShowCheckNetworkPopup);
  const isPartMissing = useIsPartMissing();
  const isServiceDown = useSelect(selectShowMaintenancePopup);
  return isOffline || isPartMissing ? check.internetConnection : isServiceDown && maintenancePopup.text;
}

/** The same picture as the launch screen, with what there is to say. */
function SplashWithTrouble({ isCovered, trouble }: { isCovered: boolean; trouble?: TextDescriptor | false }) {
  const text = useText();
  return (
    <View style={styles.container}>
      {!isCovered && (
        <>
          <View style={StyleSheet.absoluteFill}>
            <Splash {...windowSize} />
          </View>
          <PulsatingElement>
            <Logo />
          </PulsatingElement>
        </>
      )}
      <PS role="status" color={colors.TEXT_WHITE} style={styles.trouble}>
        {trouble && text(trouble)}
      </PS>
    </View>
  );
}

/** Lies behind the app until that has drawn a screen. The launch screen covers it until there is something to see. */
export function StartSplash({ isOver }: { isOver: boolean }) {
  const trouble = useTrouble();
  const isInTrouble = Boolean(trouble);
  const wasInTrouble = useHasBeen(isInTrouble);

  useEffect(() => {
    if (isOver || isInTrouble) splash.hide();
  }, [isOver, isInTrouble]);

  return !isOver && <SplashWithTrouble isCovered={!wasInTrouble} trouble={trouble} />;
}

const styles = StyleSheet.create({
  container: {
    ...StyleSheet.absoluteFill,
    height: windowSize.height,
    ...centred,
    backgroundColor: 'black',
  },
  trouble: { position: 'absolute', bottom: '25%', paddingHorizontal: sizes.SPACING_L, textAlign: 'center' },
});
