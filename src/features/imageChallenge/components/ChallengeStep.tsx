import type { ComponentProps } from 'react';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { WizardStep } from '#/ui/layout/WizardStep';

export const ChallengeStep = (props: ComponentProps<typeof WizardStep>) => (
  <WizardStep hideProgress isHideRHSButton {...props} />
);

/** A step that was opened without the challenge or the prize that it is about. */
export function StepWithoutSubject() {
  const text = useText();
  const { challenges, history } = messages.app;
  return (
    <ChallengeStep title={challenges.screen.title}>
      <EmptyState title={text(history.noContent.title)} text={text(challenges.lostStep)} />
    </ChallengeStep>
  );
}
