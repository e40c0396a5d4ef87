import { Keyboard } from 'react-native';
import { Button } from '#/ui/button/Button';
import { confirmUpdate } from '#/ui/form/confirmUpdate';
import { useFormStatus } from '#/ui/form/useFormStatus';

/** Sends the changed form around it once the user has confirmed; a no takes the changes back. */
export function SaveButton({ children }: { children: string }) {
  const { invalid, pristine, submitting, submit, reset } = useFormStatus();

  async function save() {
    Keyboard.dismiss();
    if (await confirmUpdate()) submit();
    else reset();
  }

  return (
    <Button testId="button-submit" disabled={invalid || pristine} inProgress={submitting} onPress={save}>
      {children}
    </Button>
  );
}
