import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CashbackDrawing } from '#/assets/illustrations/cashbackDrawings';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { Button } from '#/ui/button/Button';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H2, H5, PS } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { centred, colors, inRow, sizes } from '#/ui/theme/theme';

const { title, firstDesc, secondDesc, thirdDesc } = messages.app.coupons.intro;

export function ReceiptIntro1({ onContinuePress }: { onContinuePress: () => void }) {
  const text = useText();
  return (
    <ScrollContainer style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.story}>
        <CashbackDrawing width={200} height={200} />
        <H2 style={styles.title}>{text(title)}</H2>
        {[firstDesc, secondDesc, thirdDesc].map((step, index) => (
          <View key={step.id} style={styles.step}>
            <View style={styles.number}>
              <H5 {...silent} color={colors.TEXT_WHITE}>
                {index + 1}
              </H5>
            </View>
            <PS style={styles.words}>{text(step)}</PS>
          </View>
        ))}
      </View>
      <Button onPress={onContinuePress}>{text(messages.app.receipts.intro.intro2.buttons.continue)}</Button>
    </ScrollContainer>
  );
}

/** Cashback in three steps. */
export function ReceiptsIntro() {
  const dispatch = useDispatch();
  return <ReceiptIntro1 onContinuePress={() => dispatch(AppSettingsActions.setTutorialReceiptsSeen(true))} />;
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  content: { flexGrow: 1, gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  story: { flexGrow: 1, ...centred, gap: sizes.SPACING_BASE },
  title: { textAlign: 'center' },
  step: { alignSelf: 'stretch', ...inRow, gap: sizes.SPACING_S },
  number: { ...disc(32), backgroundColor: colors.MAIN_GREEN_400 },
  words: { flex: 1 },
});
