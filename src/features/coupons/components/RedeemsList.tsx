import type { PropsWithChildren } from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { navigate } from '#/core/navigation/navigationService';
import { REDEEMED_VOUCHER } from '#/core/routes';
import { ButtonGradientCircle } from '#/ui/button/ButtonGradientCircle';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H6 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { UnusedRedeem } from '../redeemsSelectors';

/** Children stand under the label while there is nothing to list. */
type Props = PropsWithChildren<{
  data: UnusedRedeem[];
  label?: string;
  /** Centred on white, as in the store's tab. */
  isRewardStyle?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
}>;

export function RedeemsList({ data, label, isRewardStyle = false, styleWrapper, children }: Props) {
  if (!data.length && !children) return null;
  return (
    <View style={[isRewardStyle ? styles.inStore : styles.plain, styleWrapper]}>
      {label ? <H6 style={[styles.label, isRewardStyle && styles.centredLabel]}>{label}</H6> : null}
      {children}
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        contentContainerStyle={[styles.row, isRewardStyle && styles.centredRow]}
        data={data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RedeemItem id={item.id} voucher={item.voucher} />}
      />
    </View>
  );
}

type RedeemItemProps = {
  /** Of the redeem. */
  id: string;
  voucher?: Voucher;
  style?: StyleProp<ViewStyle>;
};

/** Opens the code of a coupon that the user has taken. */
export function RedeemItem({ id, voucher, style }: RedeemItemProps) {
  if (!voucher) return null;
  const picture = immutablePicture(voucher.imageMain?.source);
  return (
    <ButtonGradientCircle
      onPress={() => navigate(REDEEMED_VOUCHER, { id })}
      touchableOpacityExtraProps={{ accessibilityLabel: voucher.title }}
      styleOuterWrapper={style}
    >
      {picture && <Image source={picture} style={styles.picture} />}
    </ButtonGradientCircle>
  );
}

const styles = StyleSheet.create({
  plain: { paddingVertical: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_CARD_GREEN },
  inStore: { paddingBottom: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_WHITE },
  label: {
    marginHorizontal: sizes.SPACING_BASE,
    marginBottom: sizes.SPACING_XS,
    textTransform: 'uppercase',
    color: colors.TEXT_GREY_LIGHT,
  },
  centredLabel: { textAlign: 'center' },
  row: { flexGrow: 1, gap: sizes.SPACING_XXS, paddingHorizontal: sizes.SPACING_S },
  centredRow: { justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});
