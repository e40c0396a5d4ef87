import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { SURVEY_QUESTION_TYPES } from '#/core/constants';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { nativeDriver } from '#/platform/motion';
import { P } from '#/ui/text/Text';
import { moderateScale, verticalScale } from '#/ui/theme/scaling';
import { colors, font, sizes } from '#/ui/theme/theme';

const { radio, input, multicheckbox } = messages.app.survey.errorBlock;

const MESSAGES: Record<string, TextDescriptor | undefined> = {
  [SURVEY_QUESTION_TYPES.RADIO]: radio,
  [SURVEY_QUESTION_TYPES.INPUT]: input,
  [SURVEY_QUESTION_TYPES.MULTICHECKBOX]: multicheckbox,
};

export type ErrorBlockHandle = { activateErrorBlock(type: string): void; forceHide(): void };

type Props = { ref?: Ref<ErrorBlockHandle>; duration?: number; delay?: number };

/** Says for a moment that an answer is missing. */
export function ErrorBlock({ ref, duration = 300, delay = 3000 }: Props) {
  const text = useText();
  const [message, setMessage] = useState<TextDescriptor>();
  const [isShown, setIsShown] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const showing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(showing.current), []);

  const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration, ...nativeDriver }).start();

  function fadeOut() {
    fade(0);
    showing.current = setTimeout(() => {
      showing.current = undefined;
      setIsShown(false);
    }, duration);
  }

  useImperativeHandle(ref, () => ({
    activateErrorBlock(type) {
      if (showing.current) return;
      setMessage(MESSAGES[type]);
      setIsShown(true);
      fade(1);
      showing.current = setTimeout(fadeOut, duration + delay);
    },
    forceHide() {
      opacity.setValue(0);
      setIsShown(false);
    },
  }));

  return (
    <Animated.View aria-hidden={!isShown} style={[message && styles.box, { opacity }]}>
      {message && (
        <P role="alert" color={colors.TEXT_ERROR} style={styles.text}>
          {text(message)}
        </P>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginVertical: verticalScale(16),
    padding: sizes.SPACING_S,
    borderWidth: 1,
    borderRadius: sizes.RADIUS_M,
    borderColor: colors.BORDER_ERROR,
    backgroundColor: colors.BACKGROUND_ERROR_LIGHT,
  },
  text: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontSize: moderateScale(15) },
});
