import { StyleSheet, View } from 'react-native';
import { STATION_FORM_MODES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Says why a station is being edited. */
export function StationStatus({ formMode }: { formMode?: string }) {
  const text = useText();
  if (formMode !== STATION_FORM_MODES.EDIT) return null;
  return (
    <View style={styles.band}>
      <Icon name="cross" size={19} color={colors.TEXT_WHITE} />
      <PS color={colors.TEXT_WHITE} style={styles.text}>
        {text(messages.app.stationFormComponent.stationStatus.text)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_XS,
    backgroundColor: colors.BRAND_RED,
  },
  text: { flexShrink: 1, fontSize: 13 },
});
