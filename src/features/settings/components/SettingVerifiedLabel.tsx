import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

export function SettingVerifiedLabel({ verify }: { verify: boolean }) {
  const text = useText();
  const { verified, notVerified } = messages.app.phone.verify;
  const color = verify ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT;
  return (
    <View style={styles.row}>
      <Icon name="verified" size={18} color={color} />
      <H5 color={color}>{text(verify ? verified : notVerified)}</H5>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: sizes.SPACING_XXS } });
