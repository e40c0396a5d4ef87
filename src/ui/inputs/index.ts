export { InputWrapper } from './InputWrapper';
export { InputWrapperCompact } from './InputWrapperCompact';
export { InputPhone, InputPhoneWrapped } from './phone/InputPhone';
export { InputSelect, InputSelectWrapped, InputSelectWrappedCompact } from './select/InputSelect';
export { InputText, InputTextWrapped, InputTextWrappedCompact } from './InputText';
