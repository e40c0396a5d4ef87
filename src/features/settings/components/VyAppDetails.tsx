import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { isRelease } from '#/core/app/appSelectors';
import { selectAppCountry, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { getBuildNumbers } from '#/core/versions/getBuildNumbers';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { crashReporter } from '#/platform/crashReporter';
import { Touchable } from '#/ui/button/Touchable';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { getVersionString } from '../getVersionString';

const SILENT_TAPS = 6;

/** The version. Taps on it tell support what the app runs on: at once in a test build, in a release the seventh. */
export function VyAppDetails() {
  const text = useText();
  const build = getBuildNumbers(useSelect(isRelease));
  const { endpoint } = useSelect(selectSelectedCountry);
  const country = useSelect(selectAppCountry);
  const taps = useRef(0);

  function showDiagnostics(title: string) {
    const lines = [
      `Version: ${build.version}`,
      `Native Build: ${build.nativeBuild}`,
      `Update: ${build.jsBuild}`,
      `URL: ${endpoint}`,
      `Country Code: ${country}`,
    ];
    alert(title, lines.join('\n'), [
      { text: 'OK' },
      { text: 'Error', onPress: () => crashReporter.notify(new Error('test_error')) },
    ]);
  }

  function countTap() {
    taps.current += 1;
    if (taps.current > SILENT_TAPS) showDiagnostics('Tobrin Release');
    if (!build.release) showDiagnostics('Tobrin');
  }

  return (
    <Touchable activeOpacity={1} onPress={countTap} style={styles.row}>
      <PS color={colors.TEXT_GREY_MEDIUM}>{text(messages.app.settings.other.versionNumber)}</PS>
      <PS color={colors.TEXT_GREY_MEDIUM}>{getVersionString(build)}</PS>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10, paddingVertical: sizes.SPACING_S },
});
