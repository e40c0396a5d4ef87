import type { ComponentProps } from 'react';
import messages, { useText } from '#/i18n/messages';
import { ButtonRounded } from './ButtonRounded';

const { flashOff, flashOn } = messages.app.commons;

/** Switches the camera's light. */
export function TorchButton(props: Omit<ComponentProps<typeof ButtonRounded>, 'iconName'>) {
  const text = useText();
  return (
    <ButtonRounded
      iconName={props.enabled ? 'flash-on' : 'flash-off'}
      accessibilityLabel={text(props.enabled ? flashOn : flashOff)}
      {...props}
    />
  );
}
