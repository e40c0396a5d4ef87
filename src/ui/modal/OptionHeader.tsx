import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { Heading, PS } from '../text/Text';
import { colors, sizes } from '../theme/theme';

type Props = {
  title?: string;
  description?: string;
  onClosePress?: () => void;
  /** White on green instead of black on white. */
  isGreen?: boolean;
};

/** Names a list of options, and closes it. */
export function OptionHeader({ title, description, onClosePress, isGreen = false }: Props) {
  const text = useText();
  const color = isGreen ? colors.TEXT_WHITE : colors.TEXT_BLACK;
  return (
    <View style={[styles.header, isGreen && styles.headerGreen]}>
      <View style={styles.texts}>
        {title ? (
          <Heading color={color} numberOfLines={1}>
            {title}
          </Heading>
        ) : null}
        {description ? <PS color={colors.TEXT_GREY_LIGHT}>{description}</PS> : null}
      </View>
      <Touchable
        accessibilityLabel={text(messages.app.commons.navigation.close)}
        isOverNeighbours
        onPress={onClosePress}
      >
        <Icon name="cross" size={24} color={color} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
    padding: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  headerGreen: { borderBottomWidth: 0, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  texts: { flex: 1, marginRight: sizes.SPACING_BASE },
});
