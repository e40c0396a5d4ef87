import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsShowCash } from '#/core/appInfo/accessLevels';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { selectPermissions } from '#/core/device/deviceSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { BellDrawing } from '#/ui/blocks/BellDrawing';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { FN, Heading, P } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { PushNotificationsBlock } from './PushNotificationsBlock';

const texts = messages.app.dashboard.pushNotificationsModal;

const POINTS = [
  ['recyclable', texts.point.time],
  ['review', texts.point.station],
  ['money', texts.point.money],
  ['scanned-packs', texts.point.package],
] as const;

type Props = {
  isVisible: boolean;
  /** Counts as seen when the phone allows notifications already. */
  autoClose?: boolean;
};

/** Tells what push notifications are good for, and asks for them. */
export function PushNotificationsModal({ isVisible, autoClose = false }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const hasCash = useSelect(selectIsShowCash);
  const markSeen = () => dispatch(AppSettingsActions.setPushNotificationsModalSeen(true));

  const isGranted = useSelect(selectPermissions).pushNotification === PermissionStatus.GRANTED;
  useWhen(autoClose && isGranted, markSeen);

  return (
    <DynamicModal
      isVisible={isVisible}
      closesByBar
      onClose={markSeen}
      renderBottomComponent={() => (
        <View style={styles.foot}>
          <PushNotificationsBlock origin="home" afterRequest={markSeen} />
        </View>
      )}
    >
      <View style={styles.content}>
        <BellDrawing width={120} height={120} />
        <Heading style={styles.title}>{text(texts.title)}</Heading>
        {POINTS.filter(([icon]) => icon !== 'money' || hasCash).map(([icon, message]) => (
          <Point key={icon} icon={icon} text={text(message)} />
        ))}
        <FN color={colors.TEXT_GREY_LIGHT} style={styles.note}>
          {text(texts.settings)}
        </FN>
      </View>
    </DynamicModal>
  );
}

export const Point = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.point}>
    <View style={styles.badge}>
      <Icon name={icon} size={24} color={colors.TEXT_GREEN} />
    </View>
    <P style={styles.pointText}>{text}</P>
  </View>
);

const styles = StyleSheet.create({
  // Or it would be as narrow as its widest text, and others would need more lines than they have room for.
  content: { alignSelf: 'stretch', alignItems: 'center', gap: 14 },
  title: { maxWidth: 280, textAlign: 'center' },
  point: { alignSelf: 'stretch', ...inRow, gap: sizes.SPACING_BASE },
  badge: { ...disc(40), backgroundColor: colors.BACKGROUND_CARD_GREEN },
  pointText: { flex: 1 },
  note: { marginTop: 10, textAlign: 'center' },
  foot: { paddingTop: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
});
