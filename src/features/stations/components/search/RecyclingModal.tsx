import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { phonesOnly } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H2, H5, PS } from '#/ui/text/Text';
import { circle, disc } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';

const MAX_COUNTED = 99;

type ContentProps = {
  stationName?: string;
  /** How many packages there are to drop off. */
  amount: number;
  inProgress: boolean;
  /** Why the last attempt has failed. */
  error?: string;
  onMainPress: () => void;
  onCancelPress: () => void;
};

function useSeconds() {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((count) => count + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return seconds;
}

function Content({ stationName, amount, inProgress, error, onMainPress, onCancelPress }: ContentProps) {
  const text = useText();
  const timeElapsed = useSeconds();
  const { listTitle } = messages.app.household.recyclingBag;
  const spokenAmount = text(singleOrPlural(amount, listTitle.singular, listTitle), { packages: amount });
  const event = (action: string) => ({
    analyticsEvent: ANALYTICS_EVENTS.STATIONS_OPEN_RECYCLING_CONFIRMATION_SCREEN,
    analyticsEventPayload: { action, timeElapsed },
  });

  return (
    <>
      <View style={styles.disc}>
        <PackageDrawing name="bottle" height={65} />
        <View style={styles.bubble}>
          <H5 {...phonesOnly({ accessibilityLabel: spokenAmount })} color={colors.TEXT_WHITE}>
            {amount > MAX_COUNTED ? `${MAX_COUNTED}+` : amount}
          </H5>
        </View>
      </View>
      <H2 style={styles.text}>{text(messages.app.stations.recyclingModal.header)}</H2>
      <PS color={colors.TEXT_GREY_LIGHT} style={styles.text}>
        {stationName}
      </PS>
      <FormError error={error} style={styles.text} />
      <View style={styles.buttons}>
        <Button
          {...event('recycle')}
          testId={testID.stationsThrowItems_button_continue}
          inProgress={inProgress}
          onPress={onMainPress}
        >
          {text(messages.app.commons.navigation.continue)}
        </Button>
        <Border style={styles.rule} />
        <Button {...event('cancel')} variant={BUTTON_VARIANTS.QUATERNARY} onPress={onCancelPress}>
          {text(messages.app.stationScreen.locationPermission.exploreMap)}
        </Button>
      </View>
    </>
  );
}

type Props = ContentProps & {
  isVisible: boolean;
  /** The user has closed the sheet without a button. */
  onClose: () => void;
};

/** Asks whether the packages are to be dropped off at the station that was found. */
export const RecyclingModal = ({ isVisible, onClose, ...content }: Props) => (
  <BottomModalWithContainer isVisible={isVisible} onClose={() => isVisible && onClose()} styleContainer={styles.card}>
    <Content {...content} />
  </BottomModalWithContainer>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_XS },
  disc: {
    ...disc(76),
    marginBottom: sizes.SPACING_XS,
    backgroundColor: colors.BACKGROUND_GREEN_MEDIUM,
  },
  bubble: {
    ...circle(32),
    position: 'absolute',
    top: -6,
    right: -6,
    ...centred,
    backgroundColor: colors.BACKGROUND_GREEN_DARK,
  },
  text: { textAlign: 'center' },
  buttons: { width: '100%', gap: sizes.SPACING_XS, marginTop: sizes.SPACING_M },
  rule: { flex: 0 },
});
