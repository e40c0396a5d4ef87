import { useSelect } from '#/core/store/useSelect';
import { Loader } from '#/ui/Loader';
import { colors } from '#/ui/theme/theme';
import { isInProgress } from '../../stationsSelectors';

export function StationsHeaderRightInProgress() {
  const inProgress = useSelect(isInProgress);
  return inProgress && <Loader color={colors.TEXT_GREEN} />;
}
