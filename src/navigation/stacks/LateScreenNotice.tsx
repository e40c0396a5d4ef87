import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import type { LazyComponent } from '#/platform/lazyComponent';
import { useIsPartMissing } from '#/platform/lazyComponent/loadPatiently';
import { Loader } from '#/ui/Loader';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Stands in for a screen whose script got lost, until that has come. */
export function LateScreenNotice({ screen }: { screen: LazyComponent }) {
  return useIsPartMissing() ? <Notice screen={screen} /> : null;
}

function Notice({ screen }: { screen: LazyComponent }) {
  const text = useText();
  const [isLate, setIsLate] = useState(false);

  // The missing part may be another one.
  useEffect(() => {
    const timer = setTimeout(setIsLate, 0, true);
    void screen.load().then(() => {
      clearTimeout(timer);
      setIsLate(false);
    });
    return () => clearTimeout(timer);
  }, [screen]);

  if (!isLate) return null;
  return (
    <View style={styles.container}>
      <Loader color={colors.TEXT_GREEN} size="large" />
      <PS role="status" style={styles.text}>
        {text(messages.app.app.check.internetConnection)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'center',
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  text: { textAlign: 'center' },
});
