import scannerError from '#/assets/animations/scannerError.json';
import { VectorAnimation } from '#/platform/animation';

/** The ring shakes its head. */
export const BarcodelessGUIError = () => <VectorAnimation source={scannerError} size={80} />;
