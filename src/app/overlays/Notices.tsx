import { selectIsAppServerDisabled, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useSelect } from '#/core/store/useSelect';
import { AppNotificationList } from './AppNotificationList';
import { popup } from './popup';
import { VyCheckNetworkModal } from './VyCheckNetworkModal';

const NetworkNotice = popup(VyCheckNetworkModal, selectShowCheckNetworkPopup, AppActions.setStatusCheckNetworkPopup);

/** The bars over screens and sheets alike, for they also tell what became of a press in a sheet. */
export function Notices() {
  const isServerDisabled = useSelect(selectIsAppServerDisabled);
  return (
    <>
      <NetworkNotice />
      {!isServerDisabled && <AppNotificationList />}
    </>
  );
}
