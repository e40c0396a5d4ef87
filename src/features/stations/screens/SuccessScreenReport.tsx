import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Flitt } from '#/assets/illustrations/Flitt';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT, STATIONS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { StepFooter } from '#/ui/layout/WizardStep';
import { sizes } from '#/ui/theme/theme';

const { success } = messages.app.stations.reportScreen;

/** Thanks for a report, about a station or a package. */
export function SuccessScreenReport({ params }: { params?: { origin?: string } }) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const isOfPackage = params?.origin === 'package_report';
  return (
    <WithHeaderAndDescription
      image={<Flitt width={123} height={120} style={[styles.bird, { marginTop: top + sizes.SPACING_M }]} />}
      header={text(success.title)}
      description={text(success.description)}
      outerChildren={
        <StepFooter>
          <Button onPress={() => navigate(isOfPackage ? SCANNER_INIT : STATIONS)}>{text(success.buttonLabel)}</Button>
        </StepFooter>
      }
    />
  );
}

const styles = StyleSheet.create({ bird: { marginBottom: sizes.SPACING_M } });
