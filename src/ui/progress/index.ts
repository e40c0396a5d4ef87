export { ProgressBar } from './ProgressBar';
export { ProgressBarTimer } from './ProgressBarTimer';
