import type { ComponentProps } from 'react';
import { SIDES } from '#/core/limits';
import { FadeInOut } from '#/ui/tooltip/SlideFadeInOut';

/** Hidden until its owner calls `animate` on its handle. */
export const AnimatedControllerFade = (props: ComponentProps<typeof FadeInOut>) => (
  <FadeInOut duration={500} {...props} side={SIDES.BOTTOM} isVisible={false} />
);
