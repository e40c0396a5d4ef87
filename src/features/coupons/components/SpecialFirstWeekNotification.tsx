import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { FirstWeekPopup } from '#/features/balance/components/FirstWeekPopup';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Tells a user whose account is too young for payouts what has to wait. */
export function SpecialFirstWeekNotification({ header, description }: { header: string; description: string }) {
  const text = useText();
  const isOldEnough = useSelect(selectIsPossibleRedeem);
  const [isOpen, setIsOpen] = useState(false);
  if (isOldEnough) return null;
  return (
    <View style={styles.panel}>
      <H5>{header}</H5>
      <PS>{description}</PS>
      <Button
        size={BUTTON_SIZE_TYPES.SMALL}
        numberOfLines={1}
        styleWrapper={styles.button}
        onPress={() => setIsOpen(true)}
      >
        {text(messages.app.specialFirstWeekNotification.buttons)}
      </Button>
      <FirstWeekPopup isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', padding: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_WARNING_MEDIUM },
  button: { marginTop: sizes.SPACING_XS },
});
