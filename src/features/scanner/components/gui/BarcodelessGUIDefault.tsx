import scannerIdle from '#/assets/animations/scannerIdle.json';
import { VectorAnimation } from '#/platform/animation';

/** Photo mode waits for the shutter. */
export const BarcodelessGUIDefault = () => <VectorAnimation source={scannerIdle} size={100} />;
