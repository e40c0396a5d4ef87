import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { colors, inRow } from '#/ui/theme/theme';

/** The way back, and at the other end whatever the screen offers. */
export function HeaderBar({ children }: PropsWithChildren) {
  const text = useText();
  return (
    <View style={styles.row}>
      <HeaderButton icon="arrow-left" label={text(messages.app.commons.navigation.previous)} onPress={goBack} />
      <View>{children}</View>
    </View>
  );
}

type ButtonProps = { icon: 'arrow-left' | 'share'; label: string; disabled?: boolean; onPress: () => void };

export const HeaderButton = ({ icon, label, disabled, onPress }: ButtonProps) => (
  <CircleIconButton
    iconName={icon}
    accessibilityLabel={label}
    disabled={disabled}
    iconStyle={[styles.icon, disabled && styles.inactive]}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  row: { ...inRow, justifyContent: 'space-between' },
  icon: { fontSize: 22, color: colors.TEXT_GREEN },
  inactive: { color: colors.MAIN_GRAY_400 },
});
