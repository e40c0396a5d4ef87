import type { ComponentProps } from 'react';
import { WizardStep } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { NoContentInfiniteScroll } from '#/ui/infiniteScroll/NoContentInfiniteScroll';

export const ChallengeStep = (props: ComponentProps<typeof WizardStep>) => (
  <WizardStep hideProgress isHideRHSButton {...props} />
);

/** A step that was opened without the challenge or the prize that it is about. */
export function LostStep() {
  const text = useText();
  const { challenges, history } = messages.app;
  return (
    <ChallengeStep title={challenges.screen.title}>
      <NoContentInfiniteScroll title={text(history.noContent.title)} text={text(challenges.lostStep)} />
    </ChallengeStep>
  );
}
