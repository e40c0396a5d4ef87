import { StyleSheet, View } from 'react-native';
import { NO_POSITION, ROUGH_POSITION } from '#/features/stations/noPositionTexts';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H2, H5, H6, P } from '#/ui/text/Text';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { kindNameOf, type WizardParams } from '../../wizardParams';
import { PHOTO_PLACE_COLOR, SELECTED_PLACE_COLOR, WrongPositionDrawing } from '../drawings';
import { Hint } from '../Hint';
import { PhotoModalTypes, type PhotoAdvice, type usePhotoStep } from './usePhotoStep';

const { noStation, photoGuidelines, changeStationType, wrongPosition, instructions, buttons } =
  messages.app.createStation.ml.bottomSheet;
const { NoResult, FromHelp, WrongType, WrongPosition } = PhotoModalTypes;
const { SECONDARY, TERTIARY, QUATERNARY } = BUTTON_VARIANTS;
const TITLES = {
  [FromHelp]: photoGuidelines,
  [NoResult]: noStation,
  [WrongType]: changeStationType,
  [WrongPosition]: wrongPosition,
};

/** Title and text when the phone hasn't told where the photo was taken. */
function missingPositionTexts(advice: PhotoAdvice) {
  if (advice.type !== WrongPosition || advice.coordsUser) return undefined;
  return advice.coordsUser === null ? ROUGH_POSITION : NO_POSITION;
}

type Props = { step: ReturnType<typeof usePhotoStep>; params: WizardParams };

/** How to take the photo, or what was wrong with the last one. */
export function PhotoAdviceSheet({ step, params }: Props) {
  const text = useText();
  const { type } = step.advice;
  const title = text(missingPositionTexts(step.advice)?.[0] ?? TITLES[type]);
  const example = ((type === WrongType || params.binMLId) && params.photoGuideLine) || params.stationImage;
  const picture = type === WrongPosition ? WrongPositionDrawing : example;

  return (
    <BottomModalWithContainer
      isVisible={step.isAdviceOpen}
      onClose={step.closeAdvice}
      renderBottomComponent={() => (
        <View style={styles.buttons}>
          <Answers step={step} />
        </View>
      )}
    >
      <View style={styles.column}>
        {picture ? (
          <View style={styles.band}>
            <Illustration source={picture} resizeMode="cover" style={styles.picture} />
          </View>
        ) : null}
        <H2 style={type === FromHelp && styles.centred}>{title}</H2>
        <Explanation step={step} params={params} />
      </View>
    </BottomModalWithContainer>
  );
}

function Explanation({ step: { advice }, params }: Props) {
  const text = useText();
  if (advice.type === WrongType) {
    const names = {
      binType: kindNameOf(params),
      predictedType: advice.detected.data.name,
    };
    return <P>{text(changeStationType.description, names).trim()}</P>;
  }
  const missingPosition = missingPositionTexts(advice);
  if (missingPosition) return <P>{text(missingPosition[1])}</P>;
  if (advice.type === WrongPosition) {
    return (
      <>
        <P>{text(wrongPosition.description)}</P>
        <Legend color={SELECTED_PLACE_COLOR} label={text(wrongPosition.selecetdPosition)} />
        <Legend color={PHOTO_PLACE_COLOR} label={text(wrongPosition.takenPosition)} />
      </>
    );
  }
  return (
    <>
      <P style={advice.type === FromHelp && styles.centred}>{params.photoInstruction}</P>
      <Hint icon="flash-on">
        <H5>{text(photoGuidelines.tryFlash)}</H5>, {text(photoGuidelines.tryFlash.orNew)}
      </Hint>
      {advice.type === NoResult && <Hint icon="review">{text(instructions.manualAfter)}</Hint>}
    </>
  );
}

function Answers({ step }: Pick<Props, 'step'>) {
  const text = useText();
  const { advice, closeAdvice } = step;
  const cancel = (
    <>
      <Border style={styles.rule} />
      <Button variant={QUATERNARY} onPress={closeAdvice}>
        {text(buttons.cancel)}
      </Button>
    </>
  );

  switch (advice.type) {
    case NoResult:
      return <Button onPress={closeAdvice}>{text(buttons.tryAgain)}</Button>;
    case FromHelp:
      return (
        <>
          <Button variant={TERTIARY} onPress={() => IntercomService.openStationPhotoInstructions()}>
            {text(buttons.readHelpArticle)}
          </Button>
          <Button onPress={closeAdvice}>{text(buttons.okGotIt)}</Button>
        </>
      );
    case WrongType:
      return (
        <>
          <Button onPress={() => step.changeBinType(advice.detected)}>
            {text(changeStationType.changeTo, { binType: advice.detected.data.name })}
          </Button>
          <Button variant={SECONDARY} onPress={step.keepMyChoice}>
            {text(changeStationType.noKeepMine)}
          </Button>
          {cancel}
        </>
      );
    case WrongPosition:
      return (
        <>
          <Button onPress={() => step.changeLocation(advice.coordsUser)}>{text(wrongPosition.selectNew)}</Button>
          {cancel}
        </>
      );
  }
}

const Legend = ({ color, label }: { color: string; label: string }) => (
  <View style={styles.legend}>
    <Icon name="pin" size={32} color={color} />
    <H6 color={colors.TEXT_GREY_LIGHT} style={styles.label}>
      {label}
    </H6>
  </View>
);

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_S },
  band: { height: isSmallScreenHeightBase ? 110 : 200, borderRadius: sizes.RADIUS_L, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  centred: { textAlign: 'center' },
  buttons: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingTop: sizes.SPACING_XS },
  rule: { flex: 0 },
  legend: { ...inRow, gap: sizes.SPACING_XS },
  label: { flex: 1, textTransform: 'uppercase' },
});
