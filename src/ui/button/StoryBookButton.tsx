import { StyleSheet } from 'react-native';
import { navigateByName } from '#/core/navigation/navigationService';
import { AUTH_STORYBOOK } from '#/core/routes';
import { Button } from './Button';
import { BUTTON_VARIANTS } from './buttonSchema';

/** A developer's way to the catalogue of components. */
export const StoryBookButton = ({ isVisible = true }: { isVisible?: boolean }) => (
  <Button
    isVisible={isVisible}
    variant={BUTTON_VARIANTS.QUATERNARY}
    styleWrapper={styles.button}
    onPress={() => navigateByName(AUTH_STORYBOOK)}
  >
    StoryBook
  </Button>
);

const styles = StyleSheet.create({
  button: { marginBottom: 8 },
});
