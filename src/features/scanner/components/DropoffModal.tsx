import { StyleSheet } from 'react-native';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { createStillHereCheck, navigate } from '#/core/navigation/navigationService';
import { STATIONS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { Heading, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useFetchedBag } from '../useFetchedBag';

const { title, desc, primaryButton, secondaryButton } = messages.app.scanner.emptyBagSheet;

/** Lets the sheet go first. */
const LEAVE_DELAY = 200;

/** Answers a user who wants to drop off an empty bag, or one that couldn't be loaded. */
function DropoffSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const text = useText();
  const bag = useFetchedBag({ isOn: isVisible, eachVisit: true });

  function openMap() {
    const isUserStillThere = createStillHereCheck();
    onClose();
    setTimeout(() => isUserStillThere() && navigate(STATIONS), LEAVE_DELAY);
  }

  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={onClose}
      accessibilityLabel={text(bag.phase === 'ready' ? title : messages.app.common.notLoaded)}
      styleContainer={styles.container}
    >
      <ListPlaceholder {...bag}>
        <PackageDrawing name="bottle" height={80} />
        <Heading>{text(title)}</Heading>
        <PS style={styles.description}>{text(desc)}</PS>
        <Button onPress={onClose}>{text(primaryButton.text)}</Button>
        <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={openMap}>
          {text(secondaryButton.text)}
        </Button>
      </ListPlaceholder>
    </DynamicModal>
  );
}

export const DropoffModal = onceVisible(DropoffSheet);

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: sizes.SPACING_S },
  description: { width: 270, textAlign: 'center' },
});
