import { FORM_ERROR } from 'final-form';
import { use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Form as FinalForm, useForm, useFormState } from 'react-final-form';
import { useStore } from 'react-redux';
import { FormSubmissionError } from '#/api/rest/FormSubmissionError';
import { readRefusal } from '#/api/rest/readRefusal';
import { useWhen } from '#/core/components/useWhen';
import { selectFormValues } from '#/core/form/formSelectors';
import type { FormState, FormValues } from '#/core/form/formSlice';
import { useText } from '#/i18n/messages';
import { appState } from '#/platform/appState';
import { crashReporter } from '#/platform/crashReporter';
import { keyboard, useKeyboardHeight } from '#/platform/keyboard';
import { useRefusal } from '../useRefusal';
import type { Validate } from './createValidator';
import { formMutators, mirrorForm } from './mirrorForm';
import { FormContextBridge } from './FormContextBridge';
import { ScrollUp } from './FormPage';
import { isSameValue } from './isSameValue';
import { ShownFields } from './ShownFields';
import { createTextBoxes, TextBoxes } from './TextBoxes';
import { useFormStatus, type FormStatus } from './useFormStatus';
import { useServerCheck, type ServerCheck } from './useServerCheck';

type Props<Values> = {
  /** The store holds the values under this name while the form is open. */
  name: string;
  initialValues?: Partial<Values>;
  /** Starts again from `initialValues` whenever they change. */
  reinitialize?: boolean;
  /** The values stay in the store when the form closes, and the next form of that name starts from them. */
  keepValues?: boolean;
  /** Rules that read more than the values: `(values, form) => rules(values, { ...form, balanceCash })`. */
  validate?: Validate;
  serverCheck?: ServerCheck;
  /**
   * The form is submitting until the promise settles. Rejecting ends the submission as failed, with the message
   * that `readRefusal` finds, if any.
   */
  onSubmit: (values: Values) => unknown;
  children: ReactNode | ((form: FormStatus<Values>) => ReactNode);
};

export function Form<Values extends object = FormValues>({
  name,
  initialValues,
  reinitialize = false,
  keepValues = false,
  validate,
  serverCheck,
  onSubmit,
  children,
}: Props<Values>) {
  const text = useText();
  const store = useStore<{ form: FormState }>();
  const [shownFields] = useState(() => new Set<string>());
  const [decorators] = useState(() => [mirrorForm(name, store.dispatch, keepValues)]);
  const [start] = useState(() => ({
    ...initialValues,
    ...(keepValues && selectFormValues(name)(store.getState())),
  }));
  const server = useServerCheck(serverCheck);
  const { refusal, showRefusal, isFoundDone } = useRefusal();
  const [unanswered, setUnanswered] = useState<FormValues>();

  const findErrors = (values: FormValues) => {
    const errors = { ...server.errorsOf(values), ...validate?.(values, { intl: { formatMessage: text } }) };
    return Object.fromEntries(Object.entries(errors).filter(([field]) => shownFields.has(field)));
  };

  const submit = async (values: FormValues) => {
    if (keyboard.isShown()) keyboard.hide(); // it may cover the answer
    try {
      if (serverCheck) await server.ask(values);
      await onSubmit(values as Values);
    } catch (failure) {
      const { message, isCancelled, key } = readRefusal(failure);
      showRefusal(failure);
      if (key) setUnanswered(values);
      const isExpected = isCancelled || failure instanceof FormSubmissionError;
      if (failure instanceof Error && !isExpected) crashReporter.notify(failure);
      return { [FORM_ERROR]: message };
    }
  };

  return (
    <ShownFields value={shownFields}>
      <FinalForm<FormValues>
        initialValues={reinitialize ? initialValues : start}
        initialValuesEqual={isSameValue}
        keepDirtyOnReinitialize
        decorators={decorators}
        mutators={formMutators}
        validate={findErrors}
        onSubmit={submit}
      >
        {() => (
          <FormContextBridge>
            {serverCheck && <AskOnChange {...server} />}
            <Content isRefused={refusal !== undefined} done={isFoundDone ? unanswered : undefined}>
              {children}
            </Content>
          </FormContextBridge>
        )}
      </FinalForm>
    </ShownFields>
  );
}

type ContentProps<Values> = Pick<Props<Values>, 'children'> & {
  isRefused: boolean;
  /** What was sent without an answer, once it has been found to be done. */
  done?: FormValues;
};

function Content<Values>({ isRefused, done, children }: ContentProps<Values>) {
  const form = useForm();
  const { mutators } = form;
  const status = useFormStatus<Values>();
  const [textBoxes] = useState(createTextBoxes);
  const scrollUp = use(ScrollUp);
  useWhen(status.error, () => scrollUp?.());
  useWhen(!isRefused, () => mutators.forgetSubmission?.());
  const lastDone = useRef<FormValues>(undefined);
  // Nobody must send it again by mistake. What has been changed since is something else, and so is another try.
  useWhen(!status.submitting && done, (sent) => {
    const { values, dirtyFields = {} } = form.getState();
    const isNews = lastDone.current !== sent;
    lastDone.current = sent;
    if (!isNews || !isSameValue(values, sent)) return;
    for (const field of Object.keys(dirtyFields)) {
      form.change(field, undefined);
      form.resetFieldState(field);
    }
  });
  const isTyping = useKeyboardHeight() > 0;
  // Android's Back closes the keyboard only. So does the system when the app is left, and then nobody has finished.
  useWhen(!isTyping, () => appState.current === 'active' && mutators.touchActiveField?.());
  return <TextBoxes value={textBoxes}>{typeof children === 'function' ? children(status) : children}</TextBoxes>;
}

function AskOnChange({ requestKeyOf, ask }: ReturnType<typeof useServerCheck>) {
  const { values } = useFormState({ subscription: { values: true } });
  const question = requestKeyOf(values);
  const askNow = useEffectEvent(() => void ask(values).catch(() => undefined));
  useEffect(() => askNow(), [question]);
  return null;
}
