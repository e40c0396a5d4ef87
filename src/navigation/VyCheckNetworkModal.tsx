import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { selectIsOnline, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { colors } from '#/ui/theme/theme';
import { StaticSnackbar } from '#/ui/toaster/Snackbar';

/** `isAtEdge` says that no tabs lie below. */
type Props = { isAtEdge?: boolean };

/** Says that there is no network, at the foot of the screen, which ends above. While a sheet is open, the notices do. */
export function VyCheckNetworkModal(props: Props) {
  const isCovered = useIsCovered();
  return useSelect(selectShowCheckNetworkPopup) && !isCovered ? <Foot {...props} /> : null;
}

function Foot({ isAtEdge }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.foot, isAtEdge && { paddingBottom: bottom }]}>
      <NoNetworkBar />
    </View>
  );
}

/** For a request that got lost on a network that works, in milliseconds. */
const TIME_TO_READ = 8000;

export function NoNetworkBar() {
  const text = useText();
  const dispatch = useDispatch();
  const close = () => dispatch(AppActions.setStatusCheckNetworkPopup(false));
  useAfter(useSelect(selectIsOnline), TIME_TO_READ, close);
  return (
    <StaticSnackbar
      iconName="info-filled"
      iconColor={colors.BACKGROUND_WARNING_MEDIUM}
      text={text(messages.app.app.check.internetConnection)}
      numberOfLines={5}
      adjustsFontSizeToFit={false}
      onClosePress={close}
    />
  );
}

const styles = StyleSheet.create({ foot: { backgroundColor: colors.BACKGROUND_BLACK } });
