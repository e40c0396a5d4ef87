import { EnvelopeDrawing } from '#/assets/illustrations/EnvelopeDrawing';
import { goBack, navigate } from '#/core/navigation/navigationService';
import { AUTH_LOGIN } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';

const OldLetter = (props: object) => <EnvelopeDrawing mark="clock" {...props} />;

/** Out of the history too: the way back from the login must not lead here again. */
function leave() {
  goBack();
  navigate(AUTH_LOGIN);
}

export function ExpiredPassword() {
  const text = useText();
  const { title, desc, button } = messages.app.auth.forgotPassword.expired;
  return (
    <WhiteScreenWithHeader disableHeader>
      <WithHeaderAndDescription filled image={OldLetter} header={text(title)} description={text(desc)}>
        <Button onPress={leave}>{text(button.goBack)}</Button>
      </WithHeaderAndDescription>
    </WhiteScreenWithHeader>
  );
}
