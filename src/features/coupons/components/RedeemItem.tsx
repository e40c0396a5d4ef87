import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { navigate } from '#/core/navigation/navigationService';
import { REDEEMED_VOUCHER } from '#/core/routes';
import { ButtonGradientCircle } from '#/ui/button/ButtonGradientCircle';
import { Image } from '#/ui/picture/Image';
import { lastingPicture } from '#/ui/picture/lastingPicture';

type Props = {
  /** Of the redeem. */
  id: string;
  voucher?: Voucher;
  style?: StyleProp<ViewStyle>;
};

/** Opens the code of a coupon that the user has taken. */
export function RedeemItem({ id, voucher, style }: Props) {
  if (!voucher) return null;
  const picture = lastingPicture(voucher.imageMain?.source);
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
  picture: { width: '100%', height: '100%' },
});
