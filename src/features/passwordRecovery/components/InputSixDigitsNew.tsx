import { DigitBoxes, digitsOf, type CodeInputProps } from '#/ui/inputs/DigitBoxes';
import { CODE_LENGTH } from '../passwordRules';

/** Any box takes a whole code. A key in a filled box replaces the old digit, on whichever side the cursor stood. */
function withTyped(code: string[], index: number, typed: string) {
  const digits = digitsOf(typed);
  if (digits.length === code.length) return [...digits];
  return code.map((held, at) => (at === index ? (digits.replace(held, '') || digits).charAt(0) : held));
}

export const InputSixDigitsNew = (props: CodeInputProps) => (
  <DigitBoxes {...props} length={CODE_LENGTH} withTyped={withTyped} />
);
