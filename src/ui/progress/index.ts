export { ProgressBar } from './ProgressBar';
export { ProgressBarTimer } from './ProgressBarTimer';

export { ProgressBarControllable } from '#/features/productCard/components/ProgressBarControllable';
