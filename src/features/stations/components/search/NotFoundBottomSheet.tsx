import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = {
  isVisible: boolean;
  createStationPress: () => void;
  onUpdatePress: () => void;
  onBackPress: () => void;
  onClose?: () => void;
};

const { NOT_FOUND } = messages.app.stationSearch;
const { createStation, noStationFound } = messages.app.stations;
const { navigation } = messages.app.commons;

/** No station near the user takes the packages. */
export function NotFoundBottomSheet({ isVisible, createStationPress, onUpdatePress, onBackPress, onClose }: Props) {
  const text = useText();
  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      onClose={() => isVisible && onClose?.()}
      dismissOnPanDown={false}
      styleContainer={styles.card}
    >
      <Heading>{text(NOT_FOUND.title)}</Heading>
      <PS color={colors.TEXT_GREY_MEDIUM} style={styles.text}>
        {text(noStationFound.desc)}
      </PS>
      <Button onPress={createStationPress}>{text(createStation.addStation)}</Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={onUpdatePress}>
        {text(NOT_FOUND.buttons.tryAgain)}
      </Button>
      <Border style={styles.rule} />
      <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onBackPress}>
        {text(navigation.close)}
      </Button>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_S, paddingBottom: sizes.SPACING_M },
  text: { marginBottom: sizes.SPACING_XXS, textAlign: 'center' },
  rule: { flex: 0 },
});
