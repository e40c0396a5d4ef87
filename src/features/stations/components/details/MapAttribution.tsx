import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { linkOpener } from '#/platform/linkOpener';
import { FOLLOW_ON_ENTER } from '#/ui/button/Touchable';
import { FN } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

const COPYRIGHT = 'https://www.openstreetmap.org/copyright';

const { text1, text2 } = messages.app.stations.stationDetails.openStreetmapCopyright;

/** Gives credit for a station that comes from open map data. */
export function MapAttribution() {
  const text = useText();
  return (
    <FN color={colors.TEXT_GREY_LIGHT} style={styles.line}>
      {text(text1)}
      <FN
        role="link"
        {...FOLLOW_ON_ENTER}
        color={colors.TEXT_GREEN}
        onPress={() => void linkOpener.open(COPYRIGHT).catch(() => undefined)}
      >
        {text(text2)}
      </FN>
    </FN>
  );
}

const styles = StyleSheet.create({
  line: { textAlign: 'center' },
});
