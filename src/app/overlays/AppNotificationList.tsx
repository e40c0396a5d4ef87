import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { followStages, isInDoubt } from '#/api/lostAnswers/stages';
import { selectIsOnline, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useAppState } from '#/core/app/useAppState';
import { AppNotificationActions, type AppNotificationState } from '#/core/appNotification/appNotificationSlice';
import { useWhen } from '#/core/components/useWhen';
import { navigationRef } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { NoNetworkBar } from '#/navigation/VyCheckNetworkModal';
import { useKeyboardHeight } from '#/platform/keyboard';
import { useIsOverSheet } from '#/ui/sheet/SheetHost';
import { sizes } from '#/ui/theme/theme';
import { Snackbar } from '#/ui/toaster/Snackbar';
import type { RootState } from '../reducers';

const { setRead, removeNotification, clearNotification } = AppNotificationActions;

type Notice = AppNotificationState['notifications'][number];

const CONFIRMS = ['check', 'check-circle'];

/**
 * In milliseconds. What the user has just done is confirmed at a glance. Other news may find them on another screen, and
 * has to be noticed first; a link has to be reached too.
 */
const timeToRead = ({ title = '', message, autoClose, link }: Notice) =>
  Math.max(link ? 10_000 : autoClose ? 1000 : 4000, (title + message).length * 80);

/** Whether the user has gone to another screen since the notice came. */
function useHasMovedOn() {
  const [hasMoved, setHasMoved] = useState(false);
  useEffect(() => {
    const screen = navigationRef.getCurrentRoute()?.key;
    return navigationRef.addListener('state', () => {
      if (navigationRef.getCurrentRoute()?.key !== screen) setHasMoved(true);
    });
  }, []);
  return hasMoved;
}

/**
 * A notice lies over the header, and so over the way back. It stays until it has been in front for as long as it takes
 * to read. Then a confirmation goes by itself, and any other notice as soon as the user has moved on. A lack of network and
 * a doubt are no news any more when they are over.
 */
function useEndOfNotice(notice: Notice) {
  const { id, isRead, icon = '', loader, link, isOffline, doubtedKeys } = notice;
  const { autoClose = CONFIRMS.includes(icon) && !loader && !link } = notice;
  const dispatch = useDispatch();
  const isInForeground = useAppState();
  const hasMovedOn = useHasMovedOn();

  useAfter(isInForeground, timeToRead(notice), () => dispatch(setRead(id)));

  const isBack = useSelect(selectIsOnline) && isOffline;
  const isKnown = useSyncExternalStore(followStages, () => doubtedKeys !== undefined && !doubtedKeys.some(isInDoubt));
  const isOver = isBack || isKnown || (isRead && (autoClose || hasMovedOn));
  useWhen(isOver, () => dispatch(clearNotification(id)));
}

function NoticeBar({ notice }: { notice: Notice }) {
  const { id, visible, title, message, icon = 'warning', loader, toaster, variant, link } = notice;
  const { numberOfLines = 5 } = notice; // whatever the language, nobody reads half a message
  const dispatch = useDispatch();
  useEndOfNotice(notice);

  const follow = link
    ? () => {
        dispatch(removeNotification(id));
        dispatch(AppActions.deepLinkRedirect(link));
      }
    : undefined;

  return (
    <Snackbar
      isVisible={visible}
      isLoader={loader}
      iconName={icon}
      title={title}
      text={message}
      adjustsFontSizeToFit={false}
      numberOfLines={numberOfLines}
      toaster={toaster}
      type={variant}
      onPress={follow}
      onClosePress={() => dispatch(removeNotification(id))}
      clearNotification={() => dispatch(clearNotification(id))}
    />
  );
}

/** The notices that screens and workflows have added, the oldest at the top. */
export function AppNotificationList() {
  const { top } = useSafeAreaInsets();
  const notices = useSelector(({ appNotification }: RootState) => appNotification.notifications);
  const hasNoNetwork = useSelect(selectShowCheckNetworkPopup);
  const isOverKeyboard = useKeyboardHeight() > 0;
  // In its own place that bar would lie under the sheet or the keyboard.
  const tellsOfNetwork = (useIsOverSheet() || isOverKeyboard) && hasNoNetwork;
  if (!notices.length && !tellsOfNetwork) return null;
  // Notices of the same millisecond share their id.
  const firstOf = (id: number) => notices.findIndex((notice) => notice.id === id);
  return (
    <View pointerEvents="box-none" style={[styles.column, { marginTop: top + 5 }]}>
      {tellsOfNetwork && <NoNetworkBar />}
      {notices.map((notice, index) => (
        <NoticeBar key={`${notice.id}-${index - firstOf(notice.id)}`} notice={notice} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', width: '100%', paddingHorizontal: sizes.SPACING_BASE },
});
