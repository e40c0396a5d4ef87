import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { hexIsDark } from '../shade';
import { H4 } from '../text/Text';
import { UnseenHeading } from '../text/UnseenHeading';
import { disc, scale } from '../theme/scaling';
import { colors, inRow, sizes } from '../theme/theme';
import { VyHeaderBackButton } from './VyHeaderBackButton';

type Props = {
  /** The bag's name. */
  title?: string;
  /** The bag's colour. */
  headerBackgroundColor?: string;
  isDropDownShow?: boolean;
  /** Without it the name takes no presses. */
  onTitlePress?: (() => void) | null;
  /** Puts a dot at the name's corner. */
  isNotificationEnable?: boolean;
  notificationStyle?: StyleProp<ViewStyle>;
  /** A private bag has no settings. */
  isPrivateBag?: boolean;
  onSettingsPress?: () => void;
  onBackPress?: () => void;
  /** Draws the arrow and the gear in black on white circles. */
  isWhiteBackground?: boolean;
};

/** The recycling bag's header: which bag is open, and the way to the others. */
export function TitleWithDropdown({
  title,
  headerBackgroundColor = colors.BACKGROUND_WHITE,
  isDropDownShow = false,
  onTitlePress,
  isNotificationEnable = false,
  notificationStyle,
  isPrivateBag = false,
  onSettingsPress,
  onBackPress,
  isWhiteBackground = false,
}: Props) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const isDark = hexIsDark(headerBackgroundColor);
  const titleColor = isDark ? colors.TEXT_WHITE : colors.TEXT_BLACK;
  return (
    <View style={[styles.bar, { paddingTop: top + sizes.SPACING_S }]}>
      <VyHeaderBackButton
        onPress={onBackPress}
        color={isWhiteBackground ? colors.TEXT_BLACK : undefined}
        styleWrapper={[styles.back, isWhiteBackground && styles.backCircle]}
      />
      {onTitlePress && <UnseenHeading title={title} />}
      <Touchable
        accessibilityRole={onTitlePress ? 'button' : 'header'}
        disabled={!onTitlePress}
        onPress={() => onTitlePress?.()}
        style={[styles.pill, isDark && styles.outlined, { backgroundColor: headerBackgroundColor }]}
      >
        <H4 color={titleColor} numberOfLines={1} style={styles.title}>
          {title}
        </H4>
        {isDropDownShow && <Icon name="arrow-down" size={22} color={titleColor} />}
        {isNotificationEnable && <View style={[styles.dot, notificationStyle]} />}
      </Touchable>
      {isPrivateBag ? (
        <View style={styles.noSettings} />
      ) : (
        <Touchable
          accessibilityLabel={text(messages.app.settings.header.title)}
          onPress={onSettingsPress}
          style={isWhiteBackground ? styles.settingsCircle : styles.settings}
        >
          <Icon name="settings" size={24} color={isWhiteBackground ? colors.TEXT_BLACK : colors.TEXT_GREEN} />
        </Touchable>
      )}
    </View>
  );
}

const whiteCircle = { ...disc(scale(32)), backgroundColor: colors.BACKGROUND_WHITE } as const;

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    ...inRow,
    justifyContent: 'space-between',
    paddingBottom: scale(6),
    backgroundColor: colors.MAIN_GREEN_400,
  },
  back: { top: 2 },
  backCircle: { ...whiteCircle, marginLeft: scale(16), paddingLeft: 0, paddingRight: 0 },
  pill: {
    maxWidth: scale(228),
    height: scale(32),
    ...inRow,
    justifyContent: 'center',
    paddingLeft: scale(sizes.SPACING_BASE),
    paddingRight: scale(12),
    borderRadius: scale(24),
  },
  /** Or it would be lost in the bar, which is dark too. */
  outlined: { borderWidth: 1, borderColor: '#FFFFFF80' },
  title: { flexShrink: 1, marginRight: scale(8) },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: scale(12),
    height: scale(12),
    borderWidth: scale(2),
    borderRadius: scale(12),
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  noSettings: { width: 40, height: 24 },
  settings: { marginRight: 16 },
  settingsCircle: { ...whiteCircle, marginRight: scale(16) },
});
