import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { Motion } from '#/platform/motion';

type Props = ViewProps & {
  /** In milliseconds, as is the delay. */
  duration?: number;
  delay?: number;
};

/** Lets its content appear, once. */
export function FadeInWrapper({ duration = 300, delay = 0, ...props }: Props) {
  const [timing] = useState({ duration, delay });
  return <Motion {...props} {...timing} of="opacity" from={0} to={1} />;
}
export default FadeInWrapper;
