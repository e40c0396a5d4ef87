import * as form from '../form/InputWrapper';
import type { TextProps } from '../text/Text';

type Props = Omit<TextProps, 'children'> & { value?: string };

export const Label = ({ value, ...props }: Props) => <form.InputTextLabel {...props}>{value}</form.InputTextLabel>;

export const Description = ({ value, ...props }: Props) => <form.Description {...props}>{value}</form.Description>;

const ErrorText = ({ value, ...props }: Props) => <form.ErrorText {...props}>{value}</form.ErrorText>;
export { ErrorText as Error };
