import { StyleSheet, View } from 'react-native';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import { TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { useToday } from '#/core/dates/useToday';
import { CardTag } from '#/ui/cardTag/CardTag';
import { sizes } from '#/ui/theme/theme';
import { getIsCouponRedeemed } from '../../availability';
import { useStatusTexts } from '../../cardStatus';

const tag = (tagText?: string) => ({ tagText, isVisible: tagText });
const hint = (tagText?: string) => ({ ...tag(tagText), tagSize: TAG_SIZE.SMALL });

/** A coupon's state on its own page. The large tags reach up onto the picture above. */
export function StatusTags({ date, ...flags }: NextPossibleRedeem) {
  const isRedeemed = getIsCouponRedeemed(date, useToday()) && !flags.soldOut;
  const { redeemed, soldOut, fewLeft, expiresSoon, availableAgain } = useStatusTexts({
    ...flags,
    isRedeemed,
    availableAgainDate: isRedeemed ? date : null,
  });
  return (
    <>
      <View style={styles.onPicture}>
        <CardTag tagType={TAG_TYPE.REDEEMED} {...tag(redeemed)} />
        <CardTag tagType={TAG_TYPE.SOLD_OUT} {...tag(soldOut)} />
      </View>
      {Boolean(fewLeft || expiresSoon || availableAgain) && (
        <View style={styles.hints}>
          <CardTag tagType={TAG_TYPE.FEW_LEFT} {...hint(fewLeft)} />
          <CardTag tagType={TAG_TYPE.EXPIRE_SOON} {...hint(expiresSoon)} />
          <CardTag tagType={TAG_TYPE.AVAILABLE_AGAIN} {...hint(availableAgain)} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  onPicture: { position: 'absolute', top: -60, left: 0, flexDirection: 'row' },
  hints: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XXS },
});
