import { StyleSheet } from 'react-native';
import { selectIsAIBasedBinCreation } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { selectAiBasedMaterialDetected } from '../../stations/stationSelectors';
import { Sparkles } from './drawings';
import { Hint } from './Hint';

/** Shows while the materials are still those that were found in the photo. */
export function NoteOfAIPrediction() {
  const text = useText();
  const isOn = useSelect(selectIsAIBasedBinCreation);
  const isDetected = useSelect(selectAiBasedMaterialDetected);
  if (!isOn || !isDetected) return null;
  return (
    <Hint icon={Sparkles} style={styles.box}>
      {text(messages.app.createStation.AIflow.note)}
    </Hint>
  );
}

const styles = StyleSheet.create({ box: { borderWidth: 0, backgroundColor: colors.BACKGROUND_PURPLE } });
