import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { colors, sizes } from '#/ui/theme/theme';
import type { PopupProps } from './popup';
import { StillSnackbar } from './Snackbar';

/** Says that there is no network. While a sheet is open, the notices do. */
export function VyCheckNetworkModal({ isVisible, setStatus }: PopupProps) {
  if (useIsCovered() || !isVisible) return null;
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <NoNetworkBar onClosePress={() => setStatus(false)} />
    </View>
  );
}

export function NoNetworkBar({ onClosePress }: { onClosePress: () => void }) {
  const text = useText();
  return (
    <StillSnackbar
      iconName="info-filled"
      iconColor={colors.BACKGROUND_WARNING_MEDIUM}
      text={text(messages.app.app.check.internetConnection)}
      numberOfLines={5}
      adjustsFontSizeToFit={false}
      onClosePress={onClosePress}
    />
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 80, zIndex: 100, width: '100%', paddingHorizontal: sizes.SPACING_BASE },
});
