import { useDispatch } from 'react-redux';
import { selectAppInfo } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { isAndroid } from '#/services/deviceInfo';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { openAppStorePage } from '#/services/links/openAppStorePage';
import type { PopupProps } from './popup';

const { softUpdatePopup, updatePopup } = messages.app.app;

/** Offers a new version, once for each. */
export function VyAppSoftUpdateModal({ isVisible, setStatus }: PopupProps) {
  const text = useText();
  const dispatch = useDispatch();
  const { version } = useSelect(selectAppInfo);

  function close() {
    setStatus(false);
    const offered = isAndroid() ? { android: version?.soft_android } : { ios: version?.soft_ios };
    dispatch(AppInfoActions.setSoftVersion(offered));
  }

  function update() {
    close();
    void openAppStorePage();
  }

  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(updatePopup.title)}
      description={text(softUpdatePopup.description)}
      buttonPrimaryText={text(updatePopup.buttonUpdate)}
      onPrimaryPress={update}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={close}
    />
  );
}
