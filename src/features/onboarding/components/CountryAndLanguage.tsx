import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors, sizes } from '#/ui/theme/theme';
import type { RegistrationStep } from '../registrationSteps';
import { NewChooseLanguage } from './NewChooseLanguage';

type Props = { setRegistrationStep: (step: RegistrationStep) => void };

export const CountryAndLanguage = ({ setRegistrationStep }: Props) => (
  <SafeAreaView edges={['bottom']} style={styles.area}>
    <NewChooseLanguage setRegistrationStep={setRegistrationStep} mainWrapperStyle={styles.chooser} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  area: { width: '100%', backgroundColor: colors.BACKGROUND_WHITE },
  chooser: { paddingBottom: sizes.SPACING_BASE },
});
