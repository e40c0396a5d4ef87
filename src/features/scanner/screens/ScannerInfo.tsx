import type { ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { selectIsShowCash } from '#/core/appInfo/accessLevels';
import { selectScanAmountInfo } from '#/core/appInfo/appInfoSelectors';
import { useNumberFormat } from '#/core/locale/useNumberFormat';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, DEPOSIT_VALUE_BRAND_LIST } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { LinkButton } from '#/ui/button/Link';
import { Border } from '#/ui/layout/Border';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { D, H3, H5, P, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { content, listOfDeposit } = messages.app.scanner.infoScreen;

const goToDepositValue = () => navigate(DEPOSIT_VALUE_BRAND_LIST);
const goToOurPartner = () =>
  navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.PARTNERS });

/** What can be scanned, what it earns, and the rules. */
export function ScannerInfo() {
  const text = useText();
  const grouped = useNumberFormat();
  const amount = Number(useSelect(selectScanAmountInfo));
  const hasCash = useSelect(selectIsShowCash);
  return (
    <ScrollContainer contentContainerStyle={styles.column}>
      <H3>{text(content.h1)}</H3>
      <P>{text(content.t11)}</P>
      <PS color={colors.TEXT_GREY_LIGHT}>{text(content.t12)}</PS>
      {amount > 0 && (
        <Box color={colors.BACKGROUND_CONFIRM_LIGHT}>
          <View style={styles.packages}>
            <PackageDrawing name="can" height={48} />
            <PackageDrawing name="carton" height={60} />
            <PackageDrawing name="jar" height={36} />
          </View>
          <D>{`${grouped(amount)}+`}</D>
          <PS style={styles.centred}>{text(content.t13)}</PS>
        </Box>
      )}
      <Border />

      <H3>{text(content.h2)}</H3>
      <P>{text(hasCash ? content.t21 : content.t21WithoutMoney)}</P>
      <LinkButton side="left" onPress={goToDepositValue}>
        {text(listOfDeposit.title)}
      </LinkButton>
      <Box color={colors.BACKGROUND_PURPLE}>
        <Flitt />
        <H3>{text(content.t22)}</H3>
        <PS style={styles.centred}>{text(content.t23)}</PS>
        <Button size={BUTTON_SIZE_TYPES.SMALL} styleWrapper={styles.button} onPress={goToOurPartner}>
          {text(content.button)}
        </Button>
      </Box>
      <Border />

      <H3>{text(content.h3)}</H3>
      <P>{text(content.t31)}</P>
      <Box color={colors.BACKGROUND_WARNING_LIGHT}>
        <PS style={styles.centred}>
          <H5>{text(content.notify.example)}</H5> {text(content.notify.text)}
        </PS>
      </Box>
    </ScrollContainer>
  );
}

const Box = ({ color, children }: { color: ColorValue; children: ReactNode }) => (
  <View style={[styles.box, { backgroundColor: color }]}>{children}</View>
);

const styles = StyleSheet.create({
  column: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_WHITE },
  box: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_L },
  packages: { flexDirection: 'row', alignItems: 'flex-end', gap: sizes.SPACING_XS },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'center' },
});
