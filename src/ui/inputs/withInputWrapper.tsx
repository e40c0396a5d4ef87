import type { ComponentType } from 'react';
import { InputWrapper, type InputWrapperProps, type WrappedControlProps } from './InputWrapper';
import { InputWrapperCompact, type InputWrapperCompactProps } from './InputWrapperCompact';

type Wrapped<Wrapper, Control> = ComponentType<Wrapper & Omit<Control, keyof Wrapper>>;

/** Makes a control a whole field, which takes its wrapper's properties and its own. */
export const withInputWrapper = <Props extends object>(Control: ComponentType<Props>) =>
  function WithInputWrapper(props) {
    return (
      <InputWrapper showFieldError {...props}>
        {(control) => <Control {...(control as WrappedControlProps & Props)} />}
      </InputWrapper>
    );
  } as Wrapped<InputWrapperProps, Props>;

export const withInputWrapperCompact = <Props extends object>(Control: ComponentType<Props>) =>
  function WithInputWrapperCompact(props) {
    return (
      <InputWrapperCompact {...props}>
        {(control) => <Control {...(control as WrappedControlProps & Props)} />}
      </InputWrapperCompact>
    );
  } as Wrapped<InputWrapperCompactProps, Props>;
