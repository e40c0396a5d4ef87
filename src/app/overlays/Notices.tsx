import { selectIsAppServerDisabled } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { FloatingRewardsList } from '#/features/rewards/components/FloatingRewardsList';
import { AppNotificationList } from './AppNotificationList';

/** They lie over sheets too, and tell what became of a press in one or of a scan. */
export function Notices() {
  return useSelect(selectIsAppServerDisabled) ? null : (
    <>
      <AppNotificationList />
      <FloatingRewardsList />
    </>
  );
}
