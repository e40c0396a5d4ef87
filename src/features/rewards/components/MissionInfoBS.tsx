import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectShowMissionBottomSheet } from '#/features/missions/missionsSelectors';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { lazyComponent } from '#/platform/lazyComponent';
import { useHasBeen } from '#/core/components/useHasBeen';

const MissionSheet = lazyComponent(() => import('./MissionSheet'), 'MissionSheet');

/** The active mission, over whatever screen asks for it. */
export function MissionInfoBS() {
  const dispatch = useDispatch();
  const isVisible = useSelect(selectShowMissionBottomSheet);
  const wasOpened = useHasBeen(isVisible);
  const close = () => dispatch(MissionsActions.showMissionBottomSheet(false));
  return wasOpened ? <MissionSheet isVisible={isVisible} onClose={close} /> : null;
}
