import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectAiBasedMaterialDetected } from '#/features/stations/stationSelectors';
import messages, { useText } from '#/i18n/messages';
import { useDeferredWhilePressing } from '#/ui/layout/useDeferredWhilePressing';
import { colors } from '#/ui/theme/theme';
import type { WizardParams } from '../wizardParams';
import { Sparkles } from './drawings';
import { Hint } from './Hint';

/** Shows while the materials are still those that were found in the photo. */
export function NoteOfAIPrediction({ isABasedBinCreation, mlResult, selectedMaterials }: WizardParams) {
  const text = useText();
  const isDetected = useSelect(selectAiBasedMaterialDetected);
  // The materials below would move up under the finger that corrects them.
  const hasRoom = useDeferredWhilePressing(isDetected, (had) => had);
  if (!isABasedBinCreation || !mlResult?.predicted_status || !selectedMaterials?.length || !hasRoom) return null;
  return (
    <View aria-hidden={!isDetected} style={!isDetected && styles.unseen}>
      <Hint icon={Sparkles} style={styles.box}>
        {text(messages.app.createStation.AIflow.note)}
      </Hint>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 0, backgroundColor: colors.BACKGROUND_PURPLE },
  unseen: { opacity: 0 },
});
