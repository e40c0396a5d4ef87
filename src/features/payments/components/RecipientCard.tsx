import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { H4, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  name?: string;
  email: string;
  image?: string;
  onPress: () => unknown;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** A user to send something to. */
export const RecipientCard = ({ name, email, image, onPress, styleWrapper }: Props) => (
  <Touchable onPress={onPress} style={[styles.row, styleWrapper]}>
    <MemberPicture size={50} image={image} />
    <View style={styles.texts}>
      {name ? <H4 numberOfLines={1}>{name}</H4> : null}
      <PS numberOfLines={1} color={colors.TEXT_GREY_LIGHT}>
        {email}
      </PS>
    </View>
    <Icon name="arrow-right" color={colors.TEXT_GREY_LIGHT} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    width: '100%',
    ...inRow,
    gap: sizes.SPACING_S,
    paddingVertical: sizes.SPACING_S,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  texts: { flex: 1 },
});
