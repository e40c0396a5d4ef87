import { colors } from '../theme/theme';
import { Ring } from './Ring';

const SLICES = [
  { key: 'plastic', value: 15, color: colors.BACKGROUND_ERROR_MEDIUM },
  { key: 'paper', value: 20, color: colors.BACKGROUND_WARNING_MEDIUM },
  { key: 'glass', value: 40, color: colors.BACKGROUND_GREEN_MEDIUM },
  { key: 'metal', value: 25, color: colors.BACKGROUND_HIGHTLIGH_MEDIUM },
].map((slice) => ({ ...slice, label: `${slice.value}%` }));

/** A sample. */
export const PieChart = () => <Ring slices={SLICES} total="12kg" />;
