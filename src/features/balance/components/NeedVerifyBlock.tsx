import { StyleSheet } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified, isPhoneVerified } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { scale } from '#/ui/theme/scaling';
import { font, sizes } from '#/ui/theme/theme';
import { VerifyPrompt } from './VerifyPrompt';

export const NEED_VERIFY_TYPES = { PHONE: 'phone', EMAIL: 'email', EMAIL_PHONE: 'emailPhone' } as const;

export const NEED_VERIFY_DESCRIPTION_MODES = {
  BALANCE: 'balance',
  WITHDRAW: 'withdraw',
  SEND_POINTS: 'sendPoints',
  SEND_MONEY: 'sendMoney',
  MONEY_VOUCHER: 'moneyVoucher',
} as const;

type Type = (typeof NEED_VERIFY_TYPES)[keyof typeof NEED_VERIFY_TYPES];
export type DescriptionMode = (typeof NEED_VERIFY_DESCRIPTION_MODES)[keyof typeof NEED_VERIFY_DESCRIPTION_MODES];

const { PHONE, EMAIL, EMAIL_PHONE } = NEED_VERIFY_TYPES;
const { BALANCE, SEND_POINTS, SEND_MONEY, MONEY_VOUCHER } = NEED_VERIFY_DESCRIPTION_MODES;
const { title, description, descriptions, buttons } = messages.app.needVerifyBlock;

export function getTitle(type: Type) {
  if (type === PHONE) return title.phone.verify;
  return type === EMAIL ? title.email : title.account;
}

export function getDescription(type: Type, mode?: DescriptionMode) {
  if (type === PHONE) return descriptions.phone;
  if (mode === SEND_POINTS) return description.email.sendPoints;
  if (mode === SEND_MONEY) return description.email.sendMoney;
  if (type === EMAIL && mode === BALANCE) return description.email.balance;
  if (type === EMAIL_PHONE && mode === MONEY_VOUCHER) return description.email.moneyVoucher;
  return description.email.withdraw;
}

export const getButtonEmailText = (type: Type) => buttons.email[type === EMAIL_PHONE ? 'short' : 'long'];
export const getButtonPhoneText = (type: Type) => buttons.phone.verify[type === EMAIL_PHONE ? 'short' : 'long'];

type Props = {
  type: Type;
  descriptionMode?: DescriptionMode;
  handlePressEmail?: () => void;
  handlePressPhone?: () => void;
};

/** Says what has to be verified and why, with a button for each verification that is missing. */
export function NeedVerifyBlock({ type, descriptionMode, handlePressEmail, handlePressPhone }: Props) {
  const text = useText();
  const asksEmail = !useSelect(isEmailVerified) && (type === EMAIL || type === EMAIL_PHONE);
  const asksPhone = !useSelect(isPhoneVerified) && (type === PHONE || type === EMAIL_PHONE);
  const look = { size: BUTTON_SIZE_TYPES.SMALL, numberOfLines: 1, ...(asksEmail && asksPhone && SIDE_BY_SIDE) };

  return (
    <VerifyPrompt title={text(getTitle(type))} description={text(getDescription(type, descriptionMode))}>
      <Button {...look} isVisible={asksEmail} onPress={() => handlePressEmail?.()}>
        {text(getButtonEmailText(type))}
      </Button>
      <Button {...look} isVisible={asksPhone} onPress={() => handlePressPhone?.()}>
        {text(getButtonPhoneText(type))}
      </Button>
    </VerifyPrompt>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1, paddingHorizontal: sizes.SPACING_XXS },
  narrow: { fontSize: Math.min(font.FONT_SIZE_S, scale(font.FONT_SIZE_S)) },
});

const SIDE_BY_SIDE = { styleWrapper: styles.half, styleText: styles.narrow };
