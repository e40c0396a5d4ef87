import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { endSteps, routeTo } from '#/core/navigation/navigationService';
import { SHIPPING, SHIPPING_CONFIRM, TROPHY_DETAILS } from '#/core/routes';
import { selectLotteriesHistoryWinnerCard } from '#/features/challenges/lotteriesSelectors';
import type { LotteryHistoryRecord } from '#/features/challenges/lotteriesSlice';
import { StepWithoutSubject } from '#/features/imageChallenge/components/ChallengeStep';
import { LegalLinks } from '#/ui/LegalLinks';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { ButtonCheckbox } from '#/ui/button/ButtonCheckbox';
import { FormError } from '#/ui/form/FormError';
import { H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { ClaimedPopup } from '../components/ClaimedPopup';
import { WonPrize } from '../components/WonPrize';
import type { ContactDetails } from '../contactDetails';
import { useClaim } from '../useClaim';
import { isClaimed, wonTier } from '../wonTier';

type Props = { lottery: LotteryHistoryRecord | undefined; contactDetails: ContactDetails | undefined };

export function ShippingConfirm({ lottery, contactDetails }: Props) {
  const text = useText();
  const { claim, inProgress, isDone, error } = useClaim(lottery?.id ?? '', lottery?.name, true);
  const [hasAgreed, setHasAgreed] = useState(false);
  // After a claim whose answer got lost only the history tells that it is done.
  const latest = useSelector(selectLotteriesHistoryWinnerCard(lottery?.id ?? ''));
  const tier = wonTier(latest) ?? wonTier(lottery);
  if (!lottery || !tier || !contactDetails) return <StepWithoutSubject />;
  const { fullname, address, postalCode, city, country, email, phone } = contactDetails;
  const {
    shipping,
    claim: { button },
  } = messages.app.challenges;
  const isTaken = isDone || isClaimed(tier);

  // The claim may have begun in another tab, and then the lottery is not below these steps.
  const returnToLottery = () => endSteps([SHIPPING, SHIPPING_CONFIRM], routeTo(TROPHY_DETAILS, { item: lottery }));

  const footer = (
    <>
      {!isTaken && <FormError error={error} />}
      <Button disabled={!hasAgreed || isTaken} inProgress={inProgress} onPress={() => claim(contactDetails)}>
        {text(button)}
      </Button>
    </>
  );
  return (
    <WizardStep title={shipping.confirmTitle} subtitle={lottery.name} progress={1} isHideRHSButton>
      <StepPage footer={footer}>
        <View style={styles.prize}>
          <WonPrize tier={tier} />
        </View>
        <View style={styles.address}>
          <H5>{text(shipping.sendTo)}</H5>
          <PS>{[fullname, address, `${postalCode} ${city}`, country].join('\n')}</PS>
          <PS color={colors.TEXT_GREY_MEDIUM}>{[email, phone].join('\n')}</PS>
        </View>
        <ButtonCheckbox
          role="checkbox"
          title={text(shipping.consent)}
          description={lottery.consentInformation}
          isChecked={hasAgreed}
          onPress={() => setHasAgreed(!hasAgreed)}
        />
        <PS color={colors.TEXT_GREY_MEDIUM}>
          {text(shipping.legal)} <LegalLinks color={colors.MAIN_GREEN_400} />
        </PS>
      </StepPage>
      <ClaimedPopup tier={tier} isClaimed={isTaken} isShipped onClose={returnToLottery} />
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  prize: {
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  address: { gap: sizes.SPACING_XXS },
});
