import { Logo } from '#/assets/brand/Logo';
import { PulsatingElement } from '#/ui/PulsatingElement';

/** In a module of its own, since the splash doesn't wait for what moves it. */
export const PulsatingLogo = () => (
  <PulsatingElement>
    <Logo />
  </PulsatingElement>
);
