import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import type { LazyComponent } from '#/platform/lazyComponent';
import { useIsPartMissing } from '#/platform/lazyComponent/loadWithRetries';
import { Loader } from '#/ui/Loader';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** A screen that is there sooner needs no stand-in. */
const NOTICE_DELAY = 1000;

/** Stands in for a screen whose script is slow to come, or got lost. */
export function LateScreenNotice({ screen }: { screen: LazyComponent }) {
  const text = useText();
  const isPartMissing = useIsPartMissing();
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    const timer = setTimeout(setIsLate, NOTICE_DELAY, true);
    void screen.load().then(() => {
      clearTimeout(timer);
      setIsLate(false);
    });
    return () => clearTimeout(timer);
  }, [screen]);

  if (!isLate) return null;
  return (
    <View style={styles.container}>
      <Loader aria-label={text(messages.app.commons.loading)} color={colors.TEXT_GREEN} size="large" />
      <PS role="status" style={styles.text}>
        {isPartMissing && text(messages.app.app.check.internetConnection)}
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
