import type { ComponentProps } from 'react';
import { InputText } from '#/ui/form/InputText';

/** Hides what is typed until the user asks to see it. */
export const InputPassword = (props: ComponentProps<typeof InputText>) => <InputText {...props} passwordField />;
