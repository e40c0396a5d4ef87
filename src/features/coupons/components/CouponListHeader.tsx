import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE_PHONE_VERIFY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isPhoneVerified } from '#/core/user/userSelectors';
import { HeaderRightBalance } from '#/features/balance/components/HeaderRightBalance';
import { NEED_VERIFY_TYPES, NeedVerifyBlock } from '#/features/balance/components/NeedVerifyBlock';
import { IntercomService } from '#/services/chat/IntercomService';

const headerRight = () => <HeaderRightBalance onPressInfo={() => IntercomService.openCouponsArticle()} />;
const verifyPhone = () => navigate(BALANCE_PHONE_VERIFY_SCREEN, { mode: PHONE_VERIFY_SCREENS_MODES.COUPONS });

/** How each screen with a list of coupons begins: the Coins in its header, and the card for an unverified phone. */
export function CouponListHeader() {
  const navigation = useNavigation();
  const isVerified = useSelect(isPhoneVerified);
  useLayoutEffect(() => navigation.setOptions({ headerRight }), [navigation]);
  return isVerified ? null : <NeedVerifyBlock type={NEED_VERIFY_TYPES.PHONE} handlePressPhone={verifyPhone} />;
}
