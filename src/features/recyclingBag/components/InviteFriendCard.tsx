import { StyleSheet, View } from 'react-native';
import { InvitationLetter } from '#/assets/illustrations/InvitationLetter';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FN, H5 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';

type Props = {
  isVisible: boolean;
  title: string;
  note: string;
  buttonNegative: string;
  buttonPositive: string;
  onNegativePress: () => void;
  onPositivePress: () => void;
};

/** Suggests inviting somebody, now or not now. */
export const InviteFriendCard = ({ isVisible, title, note, ...buttons }: Props) =>
  isVisible && (
    <View style={styles.card}>
      <View style={styles.row}>
        <InvitationLetter size={scale(56)} />
        <View style={styles.texts}>
          <H5>{title}</H5>
          <FN color={colors.TEXT_GREY_LIGHT}>{note}</FN>
        </View>
      </View>
      <View style={styles.row}>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={buttons.onNegativePress} styleWrapper={styles.button}>
          {buttons.buttonNegative}
        </Button>
        <Button onPress={buttons.onPositivePress} styleWrapper={styles.button}>
          {buttons.buttonPositive}
        </Button>
      </View>
    </View>
  );

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    gap: sizes.SPACING_S,
    marginTop: scale(6),
    marginHorizontal: scale(16),
    padding: scale(16),
    ...outlined,
    borderRadius: 26,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  row: { ...inRow, justifyContent: 'space-between' },
  texts: { flex: 1, marginLeft: sizes.SPACING_S },
  button: { width: '47%' },
});
