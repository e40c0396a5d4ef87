import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useOnMount } from '#/core/components/useOnMount';
import { STATION_STATUSES } from '#/core/constants';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { CHARITY_DETAILS_STATIONS, DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectId, selectName } from '#/core/user/userSelectors';
import { selectPoints } from '#/features/balance/balanceSelectors';
import { selectActiveLottery } from '#/features/challenges/lotteriesSelectors';
import { selectCharityButtonCampaign } from '#/features/charities/charitiesSelectors';
import { CharityButton } from '#/features/charities/components/CharityButton';
import {
  selectRecycleReceiptChallengesData,
  selectRecycleReceiptTreasuresData,
} from '#/features/levels/levelsSelectors';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { selectReceiptLoadingState } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import { selectStationsNearUser } from '#/features/stations/stationsSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { HEADER_INFO_TYPES, HeaderInfo } from '#/ui/header/HeaderInfo';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Confetti } from '#/ui/sheet/Confetti';
import { H1, H2, Heading } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { ReceiptOffers } from '../components/ReceiptOffers';
import { RecycledPackagesPicture } from '../components/RecycledPackagesPicture';
import { RewardProgress } from '../components/RewardProgress';
import { ScannerReceiptShareModal } from '../components/shareCard/ScannerReceiptShareModal';
import { YourRewardsCard } from '../components/YourRewardsCard';
import { getTargeting } from '../receiptOffers';
import { getTotals } from '../receiptTotals';

const { app } = messages;

const Title = isSmallScreenHeight600 ? H2 : H1;

type Props = {
  /** Where the bag was dropped off; the nearest one when absent. */
  station?: Station;
  scans: ScanRecord[] | undefined;
};

/** What a drop-off has brought. */
export function ScannerReceipt(params: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const progress = useSelect(selectReceiptLoadingState);
  const name = useSelect(selectName).trim();
  const balancePoints = useSelect(selectPoints);
  const stationsNear = useSelect(selectStationsNearUser);
  const campaign = useSelect(selectCharityButtonCampaign);
  const userId = useSelect(selectId);
  const [isSharing, setIsSharing] = useState(false);
  const isPending = isUnderReview(params.station ?? stationsNear[0]);
  const scans = params.scans ?? [];

  // One that ends at midnight has given its tickets all the same.
  const active = useSelect(selectActiveLottery);
  const [lotteries, setLotteries] = useState(active);
  if (active.length > lotteries.length) setLotteries(active);

  const totals = useInLanguage(getTotals)({
    scans: params.scans,
    userId,
    market: useSelect(selectAppCountry),
    treasures: useSelect(selectRecycleReceiptTreasuresData),
    challenges: useSelect(selectRecycleReceiptChallengesData),
    lotteries,
  });

  useOnMount(() => {
    dispatch(AppSettingsActions.setIsReceiptReceived(true));
    if (!isPending && totals && totals.personal.points > 0) {
      dispatch(AppSettingsActions.setLocalPoints(balancePoints));
    }
    dispatch(ScannerActions2.sendRecycleEvents());
  });

  // However the receipt is left, what the drop-off has held back may show.
  const isFocused = useIsFocused();
  const release = useEffectEvent(() => void dispatch(StationActions.resetAllUnControlAvailability(true)));
  useEffect(() => (isFocused ? () => release() : undefined), [isFocused]);

  const close = () => {
    navigate(DASHBOARD);
    dispatch(StationActions.resetAllUnControlAvailability(true));
    dispatch(LevelsActions.resetRecyclingBagData());
  };

  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingTop: top + sizes.SPACING_BASE }]}>
        <Heading>{text(app.recyclingSummary.screenTitle)}</Heading>
        <HeaderInfo
          type={HEADER_INFO_TYPES.TEXT}
          text={app.commons.navigation.share}
          color={colors.BRAND_GREEN_DARK}
          containerStyle={[styles.share, { top: top + sizes.SPACING_BASE }]}
          onPress={() => setIsSharing(true)}
        />
      </View>
      <ScrollContainer tabIndex={0}>
        <RecycledPackagesPicture scans={progress ? [] : scans} />
        <View style={styles.content}>
          <Title style={styles.thanks}>
            {text(totals?.group ? app.recyclingSummary.group.Thanks : app.recyclingSummary.Thanks, { name })}
          </Title>
          {!progress && (
            <>
              <YourRewardsCard personal={totals?.personal} group={totals?.group} isStationPending={isPending} />
              <CharityButton
                personalPoints={totals?.personal.points ?? 0}
                shouldShowCharity={!isPending && campaign?.sections_visible?.includes('recycling_receipt')}
                shouldAllowDonation
                navigationBackScreen={CHARITY_DETAILS_STATIONS}
              />
              <ReceiptOffers entries={getTargeting(scans, userId)} />
            </>
          )}
        </View>
      </ScrollContainer>
      <View style={styles.footer}>
        {/* It comes anew once nothing covers it. */}
        <Button key={String(Boolean(progress))} isIrreversible testId={testID.receipt_button_close} onPress={close}>
          {text(app.commons.navigation.close)}
        </Button>
      </View>
      {!progress && !isPending && scans.length > 0 && <Confetti />}
      <RewardProgress progress={progress} />
      <ScannerReceiptShareModal
        isVisible={isSharing}
        cardText={totals?.cardText ?? ''}
        onClosePress={() => setIsSharing(false)}
      />
    </View>
  );
}

const UNDER_REVIEW: unknown[] = [STATION_STATUSES.PENDING, STATION_STATUSES.PENDING_CUSTOMER];
const isUnderReview = (station?: Station) => UNDER_REVIEW.includes(station?.status);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  header: { alignItems: 'center', paddingBottom: sizes.SPACING_S, backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  share: { position: 'absolute', right: sizes.SPACING_BASE, width: 'auto', height: 24 },
  content: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  thanks: { textAlign: 'center' },
  footer: { padding: sizes.SPACING_BASE },
});
