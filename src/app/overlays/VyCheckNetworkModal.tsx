import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { colors, sizes } from '#/ui/theme/theme';
import type { PopupProps } from './popup';
import { Snackbar } from './Snackbar';

/** Says that there is no network. */
export function VyCheckNetworkModal({ isVisible, setStatus }: PopupProps) {
  const text = useText();
  if (!isVisible) return null;
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <Snackbar
        isVisible
        iconName="info-filled"
        iconColor={colors.BACKGROUND_WARNING_MEDIUM}
        text={text(messages.app.app.check.internetConnection)}
        numberOfLines={5}
        adjustsFontSizeToFit={false}
        onClosePress={() => setStatus(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 80, zIndex: 100, width: '100%', paddingHorizontal: sizes.SPACING_BASE },
});
