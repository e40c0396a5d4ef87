import { useContext, useEffectEvent, useLayoutEffect, type ComponentType } from 'react';
import { useField, useForm } from 'react-final-form';
import type { FieldInput, FieldMeta } from './fieldBinding';
import { isSameValue } from './isSameValue';
import { ShownFields } from './ShownFields';

type Binding = { input?: FieldInput; meta?: FieldMeta };

type Props<ControlProps> = Omit<ControlProps, keyof Binding | 'name' | 'component' | 'parse' | 'normalizeOnSubmit'> & {
  name: string;
  /** Gets the field's `input` and `meta`, and all further properties. */
  component: ComponentType<ControlProps>;
  /** Turns what the control reports into the value that the form keeps. */
  parse?: (reported: never) => unknown;
  /** Has the last word on the value before it is sent. */
  normalizeOnSubmit?: (value: never) => unknown;
};

/** Its presence makes the form check its rules again when a field comes or goes. */
const passes = () => undefined;

export function Field<ControlProps extends Binding>({
  name,
  component,
  parse,
  normalizeOnSubmit,
  ...props
}: Props<ControlProps>) {
  const Control = component as ComponentType<object>;
  const form = useForm();
  const shownFields = useContext(ShownFields);

  const beforeSubmit = useEffectEvent(() => {
    if (normalizeOnSubmit) form.change(name, normalizeOnSubmit(form.getFieldState(name)?.value as never));
  });

  // Before the control's own effects: it may report a value at once, as the phone input does.
  useLayoutEffect(() => {
    shownFields.add(name);
    const config = { getValidator: () => passes, beforeSubmit: () => beforeSubmit() };
    const unregister = form.registerField(name, passes, {}, config);
    return () => {
      shownFields.delete(name);
      unregister();
    };
  }, [form, shownFields, name]);

  const { input, meta } = useField(name, {
    isEqual: isSameValue,
    // A field that started without a value and is emptied has none again, so that only its first rule speaks.
    parse: (reported) => {
      const value = parse ? parse(reported as never) : reported;
      return value === '' && form.getFieldState(name)?.initial === undefined ? undefined : value;
    },
  });
  return <Control {...props} input={input} meta={meta} />;
}
