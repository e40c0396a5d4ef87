import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AvatarFrame, Hills } from '#/assets/illustrations/profileDrawings';
import { formatDateMMMDDYYYY } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { HISTORY, SETTINGS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectName, selectUserCreationDate } from '#/core/user/userSelectors';
import { FORM_TYPES } from '#/features/settings/formTypes';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import VyProfileImage from '#/ui/profileImage/VyProfileImage';
import { FN, Text } from '#/ui/text/Text';
import { disc, moderateScale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const AVATAR = moderateScale(80);

const openSettings = () => navigate(SETTINGS, { from: FORM_TYPES.PROFILE });

export function ProfileHeader() {
  const text = useText();
  const formatDate = useInLanguage(formatDateMMMDDYYYY);
  const name = useSelect(selectName);
  const created = useSelect(selectUserCreationDate);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.band, { paddingTop: Math.max(top - 10, 0) }]}>
      <View style={[styles.pattern, { top: top + 60 }]}>
        <Hills width="100%" height="100%" />
      </View>
      <View style={styles.buttons}>
        <ProfileIcon
          testID={testID.Settings_btn}
          label={text(messages.app.settings.header.title)}
          onPressIcon={openSettings}
        />
        <ProfileIcon
          icon="history"
          testID={testID.History_btn}
          label={text(messages.app.history.header.title)}
          onPressIcon={() => navigate(HISTORY)}
        />
      </View>
      <AnalyticsTouchable
        testId={testID.Settings_btn}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_DASHBOARD_SETTINGS}
        onPress={openSettings}
        style={styles.person}
      >
        <View style={styles.avatar}>
          <VyProfileImage size={73} testID="dashboard-profile-img" progressColor={colors.BRAND_BLACK} />
          <View style={StyleSheet.absoluteFill}>
            <AvatarFrame width={AVATAR} height={AVATAR} />
          </View>
        </View>
        <Text type="header-2" numberOfLines={1} color={colors.TEXT_WHITE} style={styles.name}>
          {name}
        </Text>
        <FN color={colors.TEXT_WHITE}>
          {text(messages.app.profile.header.joined, { userCreationDate: formatDate(created) })}
        </FN>
      </AnalyticsTouchable>
    </View>
  );
}

type Props = {
  icon?: IconName;
  label: string;
  onPressIcon: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  testID?: string;
};

export const ProfileIcon = ({ icon = 'settings', label, onPressIcon, style, iconStyle, ...props }: Props) => (
  <Touchable {...props} accessibilityLabel={label} onPress={onPressIcon} style={[styles.circle, style]}>
    <Icon name={icon} size={20} style={iconStyle} />
  </Touchable>
);

const styles = StyleSheet.create({
  band: {
    overflow: 'hidden',
    paddingHorizontal: sizes.SPACING_BASE,
    paddingBottom: sizes.SPACING_M,
    backgroundColor: colors.MAIN_GREEN_400,
  },
  pattern: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: sizes.SPACING_S, marginTop: sizes.SPACING_BASE },
  person: { alignItems: 'center', alignSelf: 'center', maxWidth: '100%' },
  avatar: { ...disc(AVATAR), backgroundColor: colors.BACKGROUND_WHITE },
  name: { maxWidth: '100%', marginTop: sizes.SPACING_S },
  circle: { ...disc(32), backgroundColor: colors.BACKGROUND_WHITE },
});
