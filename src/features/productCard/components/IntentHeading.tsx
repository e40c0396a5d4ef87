import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { FN, H6 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { info } = messages.app.scanner.productCard.intent;

/** Over a suggested reward; one that the product's own brand gives is no advertisement. */
export function IntentHeading({ isConnected = false }: { isConnected?: boolean }) {
  const text = useText();
  return (
    <View style={styles.row}>
      <H6 color={colors.TEXT_GREY_LIGHT} style={styles.title}>
        {text(isConnected ? info.title.connected : info.title)}
      </H6>
      {!isConnected && <FN color={colors.TEXT_GREY_LIGHT}>{text(info.tag)}</FN>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    ...inRow,
    justifyContent: 'space-between',
    gap: sizes.SPACING_XS,
    marginBottom: sizes.SPACING_XS,
  },
  title: { flexShrink: 1, textTransform: 'uppercase' },
});
