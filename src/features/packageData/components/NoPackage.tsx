import { StyleSheet, View } from 'react-native';
import { ConfusedFlitt } from '#/assets/illustrations/ConfusedFlitt';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { sizes } from '#/ui/theme/theme';
import { useBackToScanner } from '../useBackToScanner';

const { title, description, button } = messages.app.scanner.addPackage.noPackage;

/** In place of a screen that was opened without a package. */
export function NoPackage() {
  const text = useText();
  const backToScanner = useBackToScanner();
  return (
    <WithHeaderAndDescription
      filled
      paddingTop={40}
      image={
        <View style={styles.bird}>
          <ConfusedFlitt width={160} height={160} />
        </View>
      }
      header={text(title)}
      description={text(description)}
    >
      <Button onPress={backToScanner}>{text(button)}</Button>
    </WithHeaderAndDescription>
  );
}

const styles = StyleSheet.create({ bird: { marginBottom: sizes.SPACING_M } });
