import { StyleSheet, View, type ColorValue } from 'react-native';
import { SIDES } from '#/core/limits';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { AccessibleView } from '../layout/AccessibleView';
import { Loader } from '../Loader';
import { Icon, type IconName } from '../picture/Icon';
import { FN, H5 } from '../text/Text';
import { scale, verticalScale } from '../theme/scaling';
import { colors, inRow, sizes } from '../theme/theme';
import { SlideFadeInOut } from '../tooltip/SlideFadeInOut';
import { Toaster } from './Toaster';
import { TOASTER_VARIANTS_SCHEMA, type ToasterVariantName } from './toasterVariants';

const ICON_SIZE = 20;
const HIDE_DURATION = 300;

type ContentProps = {
  iconName: string;
  iconColor?: ColorValue;
  /** Shows that something is going on, in place of the icon. */
  isLoader?: boolean;
  /** What the text is about, on a line of its own. */
  title?: string;
  text: string;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  /** Makes the text a link. */
  onPress?: () => void;
  onClosePress: () => void;
};

type Props = ContentProps & {
  isVisible: boolean;
  /** Called when the bar has gone from view. */
  clearNotification?: () => void;
  /** Draws the kit's toaster in place of the dark bar, in the colours of `type`. */
  toaster?: boolean;
  type?: string;
};

const variantOf = (type = '') => (type in TOASTER_VARIANTS_SCHEMA ? (type as ToasterVariantName) : undefined);

function Content({
  iconName,
  iconColor = colors.TEXT_WHITE,
  isLoader = false,
  title,
  text: message,
  numberOfLines = 1,
  adjustsFontSizeToFit = true,
  onPress,
  onClosePress,
}: ContentProps) {
  const text = useText();
  const words = (
    <>
      {Boolean(title) && (
        <H5 color={colors.TEXT_WHITE} numberOfLines={1}>
          {title}
        </H5>
      )}
      <FN
        color={colors.TEXT_WHITE}
        numberOfLines={numberOfLines}
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        style={onPress && styles.link}
      >
        {message}
      </FN>
    </>
  );
  return (
    <>
      {isLoader ? <Loader /> : <Icon name={iconName as IconName} size={ICON_SIZE} color={iconColor} />}
      {onPress ? (
        <Touchable role="link" onPress={onPress} style={styles.message}>
          {words}
        </Touchable>
      ) : (
        <View style={styles.message}>{words}</View>
      )}
      <Touchable accessibilityLabel={text(messages.app.commons.navigation.close)} onPress={onClosePress}>
        <Icon name="cross" size={ICON_SIZE} color={colors.TEXT_WHITE} />
      </Touchable>
    </>
  );
}

/** The bar of a `Snackbar` that doesn't move. */
export const StaticSnackbar = (props: ContentProps) => (
  <AccessibleView role="alert" style={styles.bar}>
    <Content {...props} />
  </AccessibleView>
);

/** A short notice on a dark bar. */
export function Snackbar({ isVisible, clearNotification, toaster = false, type, ...content }: Props) {
  const { iconName, text, onClosePress } = content;

  function closeToaster() {
    onClosePress();
    clearNotification?.();
  }

  if (toaster) {
    return (
      <Toaster
        isVisible={isVisible}
        variant={variantOf(type)}
        icon={iconName as IconName}
        title={text}
        onActionPress={closeToaster}
        styleWrapper={styles.toaster}
      />
    );
  }
  return (
    <AccessibleView
      component={SlideFadeInOut}
      isVisible={isVisible}
      duration={HIDE_DURATION}
      side={SIDES.TOP}
      onAnimationFinish={clearNotification}
      role="alert"
      style={styles.bar}
    >
      <Content {...content} />
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    minHeight: verticalScale(56),
    ...inRow,
    justifyContent: 'center',
    marginBottom: verticalScale(8),
    padding: scale(16),
    borderRadius: scale(8),
    backgroundColor: colors.BACKGROUND_BLACK,
  },
  message: { flex: 1, marginHorizontal: sizes.SPACING_XS },
  link: { textDecorationLine: 'underline' },
  toaster: { marginBottom: verticalScale(8) },
});
