import { StyleSheet, View } from 'react-native';
import { StoreTabIndex } from '#/core/routeTabs';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';
import { band } from './band';
import type { HighlightProps } from './HighlightCardBaseComponent';

export function TransferButton({ isShow, onViewAllPress }: HighlightProps) {
  const text = useText();
  if (!isShow) return null;
  return (
    <View style={[band, styles.block]}>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        iconLeft="withdraw"
        onPress={() => onViewAllPress(StoreTabIndex.TRANSFER)}
      >
        {text(messages.app.rewards.tabs.exploreTab.transferButton.title)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: sizes.SPACING_BASE },
});
