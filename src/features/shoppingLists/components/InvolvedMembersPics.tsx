import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle } from 'react-native';
import type { ShoppingListMember } from '#/api/records/shoppingList';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { FN } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

const SIZE = 40;

type Props = {
  members?: ShoppingListMember[];
  maxActualPictures: number;
  moreTextStyle?: StyleProp<TextStyle>;
  pictureStyle?: StyleProp<ImageStyle>;
};

/** The first members of a shared list, and how many more there are. */
export function InvolvedMembersPics({ members = [], maxActualPictures, moreTextStyle, pictureStyle }: Props) {
  if (members.length === 1) return null;
  const more = members.length - maxActualPictures;
  return (
    <View aria-hidden style={styles.row}>
      {members.slice(0, maxActualPictures).map(({ accountId, img }, index) => (
        <MemberPicture
          key={accountId}
          size={SIZE}
          image={img?.source}
          style={[styles.ring, index > 0 && styles.overlapping, pictureStyle]}
        />
      ))}
      {more > 0 && (
        <View style={[styles.ring, styles.overlapping, styles.more]}>
          <FN color={colors.TEXT_WHITE} style={moreTextStyle}>{`+ ${more}`}</FN>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  ring: { borderWidth: 3, borderColor: colors.BRAND_WHITE },
  overlapping: { marginLeft: -15 },
  more: { ...disc(SIZE), backgroundColor: colors.BACKGROUND_GREEN_DARK },
});
