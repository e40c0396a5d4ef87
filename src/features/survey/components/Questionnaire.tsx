import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NewsItem } from '#/api/records/newsItem';
import messages, { useText } from '#/i18n/messages';
import { moveScreenReaderTo } from '#/platform/screenReader';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AboveKeyboard } from '#/ui/layout/AboveKeyboard';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Image } from '#/ui/picture/Image';
import { FN, H1 } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { initialAnswer, isAnswered, toSurveyAnswer, type Answer } from '../answers';
import type { SurveyAnswer } from '../surveySlice';
import { ErrorBlock, type ErrorBlockHandle } from './ErrorBlock';
import { IndexSlider } from './IndexSlider';
import { QUESTION_INPUTS } from './questionInputs';

/** Of the buttons, which stand on the keyboard, and a gap above them. */
const BELOW_ANSWER = 100;

/** Between the system's bars. In less, the picture would push the answers out of sight. */
const ROOM_FOR_PICTURE = 660;

const { previous, next } = messages.app.commons.navigation;

type Props = { item: NewsItem; inProgress: boolean; onSubmit: (answers: SurveyAnswer[]) => void };

/** A survey's questions, one at a time. Each must be answered before the next. */
export function Questionnaire({ item: { survey, imageBackground }, inProgress, onSubmit }: Props) {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const hasPicture = windowHeight - top - bottom >= ROOM_FOR_PICTURE;
  const [index, setIndex] = useState(0);
  const [answers, setAnswers] = useState(() => survey.map(initialAnswer));
  const errorBlock = useRef<ErrorBlockHandle>(null);
  const scrollView = useRef<ScrollView>(null);
  const slides = useRef<(View | null)[]>([]);
  const isLast = index === survey.length - 1;

  const answer = (at: number, value: Answer) =>
    setAnswers((all) => all.map((old, other) => (other === at ? value : old)));

  function show(at: number) {
    Keyboard.dismiss();
    scrollView.current?.scrollTo({ y: 0 });
    setIndex(at);
    moveScreenReaderTo(slides.current[at] ?? null);
  }

  function goOn() {
    const question = survey[index];
    if (!question) return;
    if (!isAnswered(question, answers[index])) return errorBlock.current?.activateErrorBlock(question.type);
    errorBlock.current?.forceHide();
    if (!isLast) return show(index + 1);
    Keyboard.dismiss(); // a refusal may stand behind it
    onSubmit(survey.map((one, at) => toSurveyAnswer(one, answers[at])));
  }

  return (
    <>
      <View style={styles.page}>
        <ScrollContainer ref={scrollView} keyboardAware extraScrollHeight={BELOW_ANSWER}>
          {hasPicture && imageBackground?.source ? (
            <Image source={{ uri: imageBackground.source }} resizeMode="cover" style={styles.picture} />
          ) : null}
          <IndexSlider index={index}>
            {survey.map((question, at) => {
              const Input = QUESTION_INPUTS[question.type];
              return (
                <View key={question.id} ref={(slide) => void (slides.current[at] = slide)} style={styles.slide}>
                  <FN color={colors.TEXT_GREY_LIGHT}>
                    {`${text(messages.app.newsCenter.inner.general.question)} ${at + 1}/${survey.length}`}
                  </FN>
                  <H1 style={styles.question}>{question.question}</H1>
                  {Input && <Input question={question} value={answers[at]} onChange={(value) => answer(at, value)} />}
                </View>
              );
            })}
          </IndexSlider>
        </ScrollContainer>
        <View pointerEvents="none" style={styles.error}>
          <ErrorBlock key={index} ref={errorBlock} />
        </View>
      </View>
      {/* The longest question gives the slides their height, so a short one's end may be far down. */}
      <View style={styles.buttons}>
        {index > 0 && (
          <Button
            variant={BUTTON_VARIANTS.SECONDARY}
            disabled={inProgress}
            styleWrapper={styles.button}
            onPress={() => show(index - 1)}
          >
            {text(previous)}
          </Button>
        )}
        <Button about={index} disabled={inProgress} styleWrapper={styles.button} onPress={goOn}>
          {text(isLast ? messages.app.survey.buttons.submit : next)}
        </Button>
      </View>
      <AboveKeyboard />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { width: '100%', height: 160 },
  slide: { padding: sizes.SPACING_BASE, paddingBottom: 0 },
  question: { marginTop: sizes.SPACING_XXS, marginBottom: sizes.SPACING_S },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  error: { position: 'absolute', right: sizes.SPACING_BASE, bottom: 0, left: sizes.SPACING_BASE },
  button: { flex: 1 },
});
