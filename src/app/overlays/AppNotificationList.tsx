import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RootState } from '#/app/reducers';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions, type AppNotificationState } from '#/core/appNotification/appNotificationSlice';
import { useSelect } from '#/core/store/useSelect';
import { useIsOverSheet } from '#/ui/sheet/SheetHost';
import { sizes } from '#/ui/theme/theme';
import { Snackbar } from './Snackbar';
import { NoNetworkBar } from './VyCheckNetworkModal';

/** A second for a word, and as long as it takes to notice and read more. */
const timeToRead = (message: string) => Math.max(1000, message.length * 80);

const { removeNotification, clearNotification } = AppNotificationActions;

type Notice = AppNotificationState['notifications'][number];

function NoticeBar({ notice }: { notice: Notice }) {
  const { id, visible, message, icon = 'warning', loader, autoClose, numberOfLines, toaster, variant, link } = notice;
  const dispatch = useDispatch();

  useEffect(() => {
    if (!autoClose) return;
    const timer = setTimeout(() => dispatch(clearNotification(id)), timeToRead(message));
    return () => clearTimeout(timer);
  }, [autoClose, id, message, dispatch]);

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
  const dispatch = useDispatch();
  const hasNoNetwork = useSelect(selectShowCheckNetworkPopup);
  // In its own place that bar would lie under the sheet, or on its buttons.
  const tellsOfNetwork = useIsOverSheet() && hasNoNetwork;
  if (!notices.length && !tellsOfNetwork) return null;
  // Notices of the same millisecond share their id.
  const firstOf = (id: number) => notices.findIndex((notice) => notice.id === id);
  return (
    <View pointerEvents="box-none" style={[styles.column, { marginTop: top + 5 }]}>
      {tellsOfNetwork && <NoNetworkBar onClosePress={() => dispatch(AppActions.setStatusCheckNetworkPopup(false))} />}
      {notices.map((notice, index) => (
        <NoticeBar key={`${notice.id}-${index - firstOf(notice.id)}`} notice={notice} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', width: '100%', paddingHorizontal: sizes.SPACING_BASE },
});
