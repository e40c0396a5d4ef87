import { useState, type ComponentProps } from 'react';
import { SlideFadeInOut } from '#/ui/tooltip/SlideFadeInOut';
import { useAfter } from '#/core/time/useAfter';

/** Lets its content slide in as soon as it is there. */
export function SlideIn(props: ComponentProps<typeof SlideFadeInOut>) {
  const [isVisible, setIsVisible] = useState(false);
  useAfter(true, 0, () => setIsVisible(true));
  return <SlideFadeInOut duration={300} {...props} isVisible={isVisible} />;
}
