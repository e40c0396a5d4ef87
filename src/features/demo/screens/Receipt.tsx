import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { Celebration } from '#/assets/illustrations/Celebration';
import { Flitt } from '#/assets/illustrations/Flitt';
import { selectIsShowDonation } from '#/core/appInfo/accessLevels';
import { TAG_TYPE } from '#/core/constants';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, SCANNER_INIT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { PackageScene } from '#/features/scanner/components/drawings/PackageScene';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { CardTag } from '#/ui/cardTag/CardTag';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H2, H6, P } from '#/ui/text/Text';
import { isSmallScreenHeight600, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { Header } from '../components/Header';
import { Tooltip } from '../components/Tooltip';

const { summary } = messages.app.scanner.demo;

/** The demo's last screen: what its package has earned. */
export function Receipt({ items }: { items: ScanRecord[] | undefined }) {
  const dispatch = useDispatch();
  const text = useText();
  const { xp, points } = items?.[0]?.value ?? {};
  const hasDonations = useSelect(selectIsShowDonation);

  // However the receipt is left, what it has brought is in the balance.
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? () => void dispatch(BalanceActions.getBalance()) : undefined), [dispatch, isFocused]);

  const explore = () => navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, {});

  return (
    <View style={styles.screen}>
      <Header origin="receipt" />
      <ScrollContainer contentContainerStyle={styles.page}>
        <View style={styles.banner}>
          <Celebration />
          <View style={styles.mascot}>
            <Flitt width={MASCOT} height={MASCOT} />
          </View>
        </View>
        <View style={styles.message}>
          <H2 style={styles.centred}>{text(summary.title)}</H2>
          <P style={styles.centred}>{text(summary.desc)}</P>
          <H6 style={styles.label}>{text(messages.app.recyclingSummary.yourRewards)}</H6>
          <View style={styles.tags}>
            <CardTag tagType={TAG_TYPE.XP} tagText={xp} isVisible={xp} />
            <CardTag tagType={TAG_TYPE.POINTS} tagText={points} isVisible={points} />
          </View>
        </View>
        <Tooltip
          visible={!isSmallScreenHeight600}
          message={text(summary.rewardsCard.title)}
          description={text(
            hasDonations ? summary.rewardsCard.desc : messages.app.rewards.tabs.exploreTab.coupons.title,
          )}
          hideArrow
          icon={<PackageScene packages={['jar']} icon="coupon" color={colors.MAIN_PURPLE_300} />}
          imagePosition="right"
          showButton
          buttonText={text(summary.rewardsCard.buttonText)}
          onClose={explore}
        />
        <View style={styles.buttons}>
          <Button isVisible={isSmallScreenHeight600} styleWrapper={styles.black} onPress={explore}>
            {text(summary.rewardsCard.buttonText)}
          </Button>
          <Button variant={BUTTON_VARIANTS.TERTIARY} styleWrapper={styles.clear} onPress={() => navigate(SCANNER_INIT)}>
            {text(messages.app.commons.navigation.close)}
          </Button>
        </View>
      </ScrollContainer>
    </View>
  );
}

const MASCOT = scale(isSmallScreenHeight600 ? 80 : 100);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1 },
  banner: { height: MASCOT * 1.5 },
  mascot: { position: 'absolute', bottom: MASCOT / 6, alignSelf: 'center' },
  message: { flexGrow: 1, alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, paddingTop: 0 },
  centred: { textAlign: 'center' },
  label: { marginTop: sizes.SPACING_XS, textTransform: 'uppercase' },
  tags: { flexDirection: 'row', gap: sizes.SPACING_XS },
  buttons: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
  black: { backgroundColor: colors.TEXT_BLACK },
  clear: { backgroundColor: 'transparent' },
});
