import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OptionValue, SurveyQuestion } from '#/api/records/newsItem';
import { SURVEY_QUESTION_TYPES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { InputTextMultiline } from '#/ui/form/InputTextMultiline';
import { Border } from '#/ui/layout/Border';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { CheckboxLine } from '#/ui/listItems/CheckboxLine';
import { Radio } from '#/ui/listItems/Radio';
import { P } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import type { Answer } from '../answers';

type Props = { question: SurveyQuestion; value: Answer; onChange: (value: Answer) => void };

export const InputRadio = ({ value, label, onPress }: ComponentProps<typeof CheckboxLine>) => (
  <View>
    <Touchable role="radio" aria-checked={value} onPress={onPress} style={styles.row}>
      <Radio selected={value} />
      <P style={styles.label}>{label}</P>
    </Touchable>
    <Border />
  </View>
);

export const InputCheckboxLine = (props: ComponentProps<typeof CheckboxLine>) => (
  <View>
    <CheckboxLine {...props} styleWrapper={styles.ownHeight} />
    <Border />
  </View>
);

export const SurveySingleSelection = ({ question, value, onChange }: Props) => (
  <AccessibleView role="radiogroup" aria-label={question.question}>
    {question.options.map((option, index) => (
      <InputRadio
        key={index}
        label={option.title}
        value={option.value === value}
        onPress={() => onChange(option.value)}
      />
    ))}
  </AccessibleView>
);

export function SurveyMultipleSelection({ question, value, onChange }: Props) {
  const ticked = Array.isArray(value) ? value : [];
  const toggle = (one: OptionValue) =>
    onChange(ticked.includes(one) ? ticked.filter((other) => other !== one) : [...ticked, one]);
  return (
    <AccessibleView role="group" aria-label={question.question}>
      {question.options.map((option, index) => (
        <InputCheckboxLine
          key={index}
          label={option.title}
          value={ticked.includes(option.value)}
          onPress={() => toggle(option.value)}
        />
      ))}
    </AccessibleView>
  );
}

export function SurveyTextInput({ question, value = '', onChange }: Props) {
  const text = useText();
  return (
    <InputTextMultiline
      accessibilityLabel={question.question}
      placeholder={text(messages.app.survey.input.yourAnswer)}
      value={String(value)}
      onChangeText={onChange}
    />
  );
}

export const QUESTION_INPUTS: Record<string, ComponentType<Props> | undefined> = {
  [SURVEY_QUESTION_TYPES.RADIO]: SurveySingleSelection,
  [SURVEY_QUESTION_TYPES.MULTICHECKBOX]: SurveyMultipleSelection,
  [SURVEY_QUESTION_TYPES.INPUT]: SurveyTextInput,
};

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_XS, paddingVertical: sizes.SPACING_BASE },
  label: { flex: 1 },
  ownHeight: { flex: 0, flexBasis: 'auto' },
});
