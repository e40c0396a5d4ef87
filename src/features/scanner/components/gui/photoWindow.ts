import { centred, sizes } from '#/ui/theme/theme';
import { VEIL } from './ScanFrame';

/** The part of the camera's picture that photo mode leaves clear. */
export const photoWindow = {
  width: '80%',
  height: '70%',
  ...centred,
  borderRadius: sizes.RADIUS_L,
  boxShadow: VEIL,
} as const;
