import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { CHALLENGE_IMAGE_UPLOAD } from '#/core/routes';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import { ChallengePicture } from '#/features/challenges/components/ChallengePicture';
import { useAriaLiveOnChange } from '#/platform/screenReader';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { StepPage } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { D, H2, P } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { amountRange } from '../amountRange';
import { ChallengeStep, StepWithoutSubject } from '../components/ChallengeStep';
import type { StepProps } from '../steps';

/** The user tells how many items the photo will show. */
export const AmountSelect = ({ item }: StepProps) =>
  item ? <Amount key={item.id} item={item} /> : <StepWithoutSubject />;

function Amount({ item }: { item: ChallengeRecord }) {
  const text = useText();
  const {
    imageChallenage: { amount },
    commons,
  } = messages.app;
  const { start, ...range } = amountRange(item);
  const [itemsCount, setItemsCount] = useState(start);

  function goOn() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_FILL_AMOUNT);
    navigate(CHALLENGE_IMAGE_UPLOAD, { item, itemsCount });
  }

  return (
    <ChallengeStep title={amount.header} subtitle={item.name}>
      <StepPage footer={<Button onPress={goOn}>{text(commons.navigation.continue)}</Button>}>
        <View style={styles.question}>
          <ChallengePicture source={item.image?.source} size={isSmallScreenHeight600 ? 88 : 160} />
          <H2 style={styles.centred}>{item.amountScreenTitle || text(amount.title)}</H2>
          <P color={colors.TEXT_GREY_MEDIUM} style={styles.centred}>
            {item.amountScreenDescription}
          </P>
        </View>
        <AmountPicker {...range} value={itemsCount} onChange={setItemsCount} />
      </StepPage>
    </ChallengeStep>
  );
}

type Props = { value: number; min: number; max: number; onChange: (value: number) => void };

function AmountPicker({ value, min, max, onChange }: Props) {
  const text = useText();
  const live = useAriaLiveOnChange(value);
  const { fewer, more } = messages.app.imageChallenage.amount;
  const step = (iconName: 'minus' | 'plus', label: string, next: number) => {
    const isOut = next < min || next > max;
    return (
      <CircleIconButton
        iconName={iconName}
        accessibilityLabel={label}
        disabled={isOut}
        styleWrapper={[styles.button, isOut && styles.out]}
        iconStyle={styles.icon}
        onPress={() => onChange(next)}
      />
    );
  };
  return (
    <View style={styles.row}>
      {step('minus', text(fewer), value - 1)}
      <D role="status" aria-live={live} style={styles.value}>
        {value}
      </D>
      {step('plus', text(more), value + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: sizes.SPACING_S },
  centred: { textAlign: 'center' },
  row: { ...inRow, justifyContent: 'center', gap: sizes.SPACING_BASE },
  button: { width: 56, height: 56, backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  out: { opacity: 0.35 },
  icon: { color: colors.MAIN_GREEN_400, fontSize: 28 },
  value: { minWidth: 88, textAlign: 'center' },
});
