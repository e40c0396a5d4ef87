import { StyleSheet, View } from 'react-native';
import { selectMaxDistanceForCreateStation } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { FN } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { updatePhotoButton, updateNotPossible } = messages.app.stations.stationDetails;

/** Leads to a new photo in place of one that was rejected. */
export function UpdatePhotoButton({ isPossible, onPress }: { isPossible: boolean; onPress: () => void }) {
  const text = useText();
  const distance = useSelect(selectMaxDistanceForCreateStation);
  return (
    <View style={styles.block}>
      <Button disabled={!isPossible} onPress={onPress}>
        {text(updatePhotoButton)}
      </Button>
      {!isPossible && (
        <FN color={colors.TEXT_GREY_LIGHT} style={styles.reason}>
          {text(updateNotPossible, { distance })}
        </FN>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', gap: sizes.SPACING_XS },
  reason: { textAlign: 'center' },
});
