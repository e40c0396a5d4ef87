import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { RegistrationStep } from '../registrationSteps';
import { NewChooseLanguage } from './NewChooseLanguage';

type Props = { setRegistrationStep: (step: RegistrationStep) => void };

/** The height of all else on the screen. */
const AROUND_LANGUAGES = 368;

export const CountryAndLanguage = ({ setRegistrationStep }: Props) => (
  <SafeAreaView edges={['bottom']} style={styles.area}>
    <NewChooseLanguage
      setRegistrationStep={setRegistrationStep}
      mainWrapperStyle={styles.chooser}
      wrapperStyle={styles.languages}
    />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  area: { width: '100%', backgroundColor: colors.BACKGROUND_WHITE },
  chooser: { paddingBottom: sizes.SPACING_BASE },
  /** A long list scrolls by itself, so that the button below it stays in sight. */
  languages: { maxHeight: Math.max(windowHeight - AROUND_LANGUAGES, 110) },
});
