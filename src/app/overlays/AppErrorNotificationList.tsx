import { useDispatch } from 'react-redux';
import { selectNotifications } from '#/core/appErrorNotification/appErrorNotificationSelectors';
import { AppErrorNotificationActions } from '#/core/appErrorNotification/appErrorNotificationSlice';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { ButtonVariant } from '#/ui/button/buttonSchema';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { TroubleDrawing } from '../TroubleDrawing';

const { removeErrorNotification, clearErrorNotification } = AppErrorNotificationActions;

/** Shows the newest failure that the user should know of. The one before it follows when that is closed. */
export function AppErrorNotificationList() {
  const text = useText();
  const dispatch = useDispatch();
  const newest = useSelect(selectNotifications).at(-1);
  if (!newest) return null;
  const { id, visible, title, body, image = TroubleDrawing, buttonPrimaryVariant, ...button } = newest;
  return (
    <BottomPopup
      key={id}
      isVisible={visible}
      image={image}
      title={title}
      description={body}
      {...button}
      buttonPrimaryVariant={buttonPrimaryVariant as ButtonVariant | undefined}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => dispatch(removeErrorNotification(id))}
      onDismiss={() => dispatch(clearErrorNotification(id))}
    />
  );
}
