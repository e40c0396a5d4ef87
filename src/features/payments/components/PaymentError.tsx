import { useEffect } from 'react';
import { useForm } from 'react-final-form';
import { useSelect } from '#/core/store/useSelect';
import { FormError } from '#/ui/form/FormError';
import { selectIsFound } from '../transactionSelectors';

/** Why the form around could not pay. That the payment may have gone through is over once it has been found. */
export function PaymentError({ error }: { error?: string }) {
  const { mutators } = useForm();
  const isFound = useSelect(selectIsFound);
  useEffect(() => {
    if (isFound) mutators.forgetSubmission?.();
  }, [isFound, mutators]);
  return <FormError error={error} />;
}
