import { DigitBoxes, digitsOf, type CodeInputProps } from '#/ui/inputs/DigitBoxes';
import { CODE_LENGTH } from '../verificationRules';

/** A filled box keeps its digit, unless a whole code arrives in the first. */
function withTyped(code: string[], index: number, typed: string) {
  if (index === 0 && typed.length === code.length) return code.map((_, at) => digitsOf(typed).charAt(at));
  return code.map((held, at) => (at === index ? digitsOf(typed).charAt(0) : held));
}

export const InputFourDigits = (props: CodeInputProps) => (
  <DigitBoxes {...props} length={CODE_LENGTH} maxLength={1} withTyped={withTyped} />
);
