import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { linkOpener } from '#/platform/linkOpener';
import { FN } from '#/ui/text/Text';
import { TextLink } from '#/ui/text/TextLink';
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
        component={TextLink}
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
