import { useState } from 'react';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { H1 } from '#/ui/text/Text';
import { StepPage } from '#/ui/layout/WizardStep';
import { useStationFormReset } from '../useStationFormReset';
import { ListButtonCheckbox } from './ListButtonCheckbox';

type Props = {
  title: TextDescriptor;
  options: readonly { label: TextDescriptor; description?: TextDescriptor; value: string }[];
  inProgress?: boolean;
  onAnswer: (value: string) => unknown;
};

/** An early step, with one question and a few answers to choose from. */
export function QuestionStep({ title, options, inProgress, onAnswer }: Props) {
  const text = useText();
  const [answer, setAnswer] = useState('');
  useStationFormReset();
  return (
    <StepPage
      footer={
        <Button disabled={!answer} inProgress={inProgress} onPress={() => onAnswer(answer)}>
          {text(messages.app.commons.navigation.continue)}
        </Button>
      }
    >
      <H1>{text(title)}</H1>
      <ListButtonCheckbox
        accessibilityLabel={text(title)}
        options={options.map(({ label, description, value }) => ({
          label: text(label),
          description: description && text(description),
          value,
        }))}
        value={answer}
        onChange={setAnswer}
      />
    </StepPage>
  );
}
