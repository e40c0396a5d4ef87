import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { selectMaxDistanceForCreateStation } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { sizes } from '#/ui/theme/theme';
import { ToasterError } from '#/ui/toaster/toasters';
import { SlideFadeInOut } from '#/ui/tooltip/SlideFadeInOut';

/** Says that the marker is too far away, each time it leaves the circle. */
export function IncorrectCoordinates({ error }: { error: boolean }) {
  const text = useText();
  const distance = useSelect(selectMaxDistanceForCreateStation);
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !error) setIsClosed(false);

  return (
    <SlideFadeInOut isVisible={error && !isClosed} duration={300} side="top" style={styles.place}>
      <ToasterError
        title={text(messages.app.stations.confirmLocation.errorToaster.title, { distance })}
        actionIcon="cross"
        onActionPress={() => setIsClosed(true)}
      />
    </SlideFadeInOut>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, top: 0, right: 0, left: 0, padding: sizes.SPACING_XS },
});
