import { TurningRing } from '#/ui/button/TurningRing';

/** Photo mode waits for the shutter. */
export const BarcodelessGUIDefault = () => <TurningRing size={100} isTurning />;
