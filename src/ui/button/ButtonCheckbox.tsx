import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../picture/Icon';
import { H4, PS } from '../text/Text';
import { disc } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';
import { Touchable } from './Touchable';

type Props = {
  title?: string;
  description?: string;
  isChecked?: boolean;
  onPress?: () => void;
  /** A card that stands alone is a checkbox. */
  role?: 'radio' | 'checkbox';
  styleWrapper?: StyleProp<ViewStyle>;
};

/** One of several choices, as a card with a tick. */
export const ButtonCheckbox = ({
  title,
  description,
  isChecked = false,
  onPress,
  role = 'radio',
  styleWrapper,
}: Props) => (
  <Touchable
    role={role}
    aria-checked={isChecked}
    onPress={onPress}
    style={[styles.card, isChecked && styles.cardChecked, styleWrapper]}
  >
    <View style={[styles.circle, isChecked && styles.circleChecked]}>
      {isChecked && <Icon name="check" size={20} color={colors.TEXT_WHITE} />}
    </View>
    <View style={styles.texts}>
      {title ? <H4>{title}</H4> : null}
      {description ? <PS color={colors.TEXT_GREY_MEDIUM}>{description}</PS> : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    ...inRow,
    padding: 16,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: colors.BORDER_GREY,
  },
  cardChecked: { borderColor: colors.BORDER_CONFIRM },
  circle: {
    ...disc(24),
    // Level with the title, also beside several lines.
    alignSelf: 'flex-start',
    marginRight: 17,
    borderWidth: 2,
    borderColor: colors.BORDER_GREY,
  },
  circleChecked: { borderColor: 'transparent', backgroundColor: colors.BORDER_CONFIRM },
  texts: { flex: 1 },
});
