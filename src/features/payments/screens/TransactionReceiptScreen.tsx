import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE_MAIN } from '#/core/routes';
import { testID } from '#/core/testID';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { HeaderRightClose } from '#/ui/header/HeaderRightClose';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { columnAligns } from '#/ui/table/columnAligns';
import { Receipt } from '#/ui/table/Receipt';
import { H5, PS } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import { ReceiptScreen } from '../components/ReceiptScreen';
import { useServiceFee } from '../serviceFee';
import type { TransactionData } from '../TransactionData';
import {
  getReceiptTexts,
  getTransactionAmounts,
  getTransactionTargetName,
  type ReceiptParty,
} from '../transactionReceipt';

const { app } = messages;
const { header } = app.transactionReceipt;
const GREEN = colors.BACKGROUND_GREEN_MEDIUM;

type Props = ReceiptParty & { transactionData: TransactionData | undefined };

const PSCell = ({ children }: PropsWithChildren) => (
  <PS numberOfLines={1} style={styles.cell}>
    {children}
  </PS>
);
const H5Cell = ({ children }: PropsWithChildren) => <H5 numberOfLines={1}>{children}</H5>;

/** What the user has just paid, and to whom. */
export function TransactionReceiptScreen({ transactionData: paid, ...party }: Props) {
  const text = useText();
  const navigation = useNavigation();
  const money = useMoney();
  const fee = useServiceFee();
  const formatDay = useInLanguage(formatDateYYYYMMDD);
  const [paidAt] = useState(() => Date.now());

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => null,
      headerTitle: () => <VyHeaderTitle title={app.transactions.receipt.header.title} color={colors.TEXT_WHITE} />,
      headerRight: () => (
        <HeaderRightClose
          color={colors.TEXT_WHITE}
          testId={testID.receipt_close_btn}
          onPress={() => navigate(BALANCE_MAIN)}
        />
      ),
    });
  }, [navigation]);

  const texts = paid?.value && getReceiptTexts(paid.value);
  if (!paid || !texts) return null;
  const amount = getTransactionAmounts(paid.value, { money, fee, coins: text(app.form.field.currency.coins) });

  return (
    <ReceiptScreen
      header={text(texts.title)}
      description={texts.description && text(texts.description)}
      footerText={text(app.scanner.receipt.thanks)}
      bgColor={GREEN}
      bgColorHeader={GREEN}
      textColor={colors.TEXT_WHITE}
    >
      <Receipt
        receiptDate={formatDay(paidAt)}
        receiptTitle={text(texts.tableHeaderTitle)}
        receiptSeparatorRowDotsColor={GREEN}
        receiptStyleWrapper={styles.paper}
        columnsGap={16}
        columns={[
          {
            key: 'target',
            name: text(texts.targetHeading),
            size: 1,
            align: columnAligns.LEFT,
            contentRowCellComponent: PSCell,
            footerRowCellComponent: H5Cell,
          },
          {
            key: 'amount',
            name: text(header.amount),
            align: columnAligns.RIGHT,
            contentRowCellComponent: H5Cell,
            footerRowCellComponent: H5Cell,
          },
        ]}
        data={[{ target: getTransactionTargetName(paid, party), amount }]}
        footerRowEnabled
        footerData={{ target: text(header.total), amount }}
      />
      <TornEdge />
    </ReceiptScreen>
  );
}

const TornEdge = () => (
  <View aria-hidden style={styles.edge}>
    <Svg width="100%" height={16} viewBox="0 0 320 16" preserveAspectRatio="none">
      <Path d={`M320 0H0v8${'l8 8 8-8'.repeat(20)}Z`} fill={colors.BACKGROUND_WHITE} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  cell: { maxWidth: '100%' },
  paper: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  edge: { width: '100%', marginTop: -4 },
});
