import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AccountDrawing, BankDrawing, PaypalDrawing, TrustlyDrawing } from '#/assets/illustrations/accountDrawings';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { setTestId } from '#/ui/setTestId';
import { H4, PS } from '#/ui/text/Text';
import { centred, colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import type { BankAccountShape } from '../bankAccountsSlice';
import { AccountCard } from './AccountCard';

type Props = {
  item: BankAccountShape;
  onDeletePress: (item: BankAccountShape) => unknown;
  onRedeemPress: (item: BankAccountShape) => unknown;
  redeemDisabled?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
};

const masked = (number: string) => number && `${'*'.repeat(number.slice(0, -4).length)} ${number.slice(-4)}`;

function lookOf({ type, account, image }: BankAccountShape) {
  const number = String(account ?? '');
  if (type === 'paypal') return { picture: PaypalDrawing, detail: 'PayPal' };
  if (type === 'trustly') return { picture: TrustlyDrawing, detail: `**** ${number}` };
  if (type === 'ermolo') return { picture: image?.source || BankDrawing, detail: masked(number) };
  return { picture: AccountDrawing, detail: 'Bank account' };
}

/** An account that money can be paid out to. */
export function BankAccount({ item, onDeletePress, onRedeemPress, redeemDisabled, styleWrapper }: Props) {
  const text = useText();
  const { picture, detail } = lookOf(item);
  const redeem = text(messages.app.listItems.bankAccount.buttons.redeem);
  return (
    <AccountCard style={styleWrapper}>
      <View style={styles.line}>
        <View style={styles.box}>
          <Illustration source={picture} width={18} height={18} resizeMode="contain" />
        </View>
        <View style={styles.texts}>
          <H4>{item.name}</H4>
          <PS color={colors.TEXT_GREY_LIGHT}>{detail}</PS>
        </View>
        <Touchable
          {...setTestId(testID.DeleteBankAccount_btn_removeAccount)}
          accessibilityLabel={`${text(messages.app.modals.deleteBankAccount.title)}: ${item.name}`}
          onPress={() => onDeletePress(item)}
          style={styles.bin}
        >
          <Icon name="delete" size={18} color={colors.TEXT_ERROR} />
        </Touchable>
      </View>
      <Button
        // Unlike `testId` it goes in no report: PayPal's accounts have their address as a name.
        testID={testID.Account_list_transfer_btn + item.name}
        accessibilityLabel={`${redeem}: ${item.name}`}
        disabled={redeemDisabled}
        onPress={() => void onRedeemPress(item)}
      >
        {redeem}
      </Button>
    </AccountCard>
  );
}

const square = { width: 40, height: 40, ...centred } as const;

const styles = StyleSheet.create({
  line: { ...inRow, gap: sizes.SPACING_S },
  box: { ...square, ...outlined, borderRadius: sizes.RADIUS_M },
  texts: { flex: 1 },
  bin: { ...square, marginHorizontal: -sizes.SPACING_XS },
});
