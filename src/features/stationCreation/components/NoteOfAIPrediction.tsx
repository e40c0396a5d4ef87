import { StyleSheet } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { selectAiBasedMaterialDetected } from '../../stations/stationSelectors';
import type { WizardParams } from '../wizardParams';
import { Sparkles } from './drawings';
import { Hint } from './Hint';

/** Shows while the materials are still those that were found in the photo. */
export function NoteOfAIPrediction({ isABasedBinCreation, mlResult }: WizardParams) {
  const text = useText();
  const isDetected = useSelect(selectAiBasedMaterialDetected);
  if (!isABasedBinCreation || !mlResult?.predicted_status || !isDetected) return null;
  return (
    <Hint icon={Sparkles} style={styles.box}>
      {text(messages.app.createStation.AIflow.note)}
    </Hint>
  );
}

const styles = StyleSheet.create({ box: { borderWidth: 0, backgroundColor: colors.BACKGROUND_PURPLE } });
