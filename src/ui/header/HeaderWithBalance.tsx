import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TAG_TYPE } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { CardTagContainer } from '../cardTag/CardTagContainer';
import { Icon } from '../picture/Icon';
import { H2 } from '../text/Text';
import { colors } from '../theme/theme';

type Props = {
  title?: string;
  /** Points and money come formatted. */
  points?: number | string;
  balance?: number | string;
  isShowInfo?: boolean;
  onInfoPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** A large title beside the user's points and cash, as far as the market shows them. */
export function HeaderWithBalance({ title, points, balance, isShowInfo = false, onInfoPress, wrapperStyle }: Props) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, wrapperStyle, { paddingTop: top + 10 }]}>
      <H2 numberOfLines={1} style={styles.title}>
        {title}
      </H2>
      <View style={styles.tags}>
        <CardTagContainer isVisible tagType={TAG_TYPE.POINTS} tagText={points} styleWrapper={styles.points} />
        <CardTagContainer isVisible tagType={TAG_TYPE.CASH} tagText={balance} />
        {isShowInfo && (
          <Touchable
            accessibilityLabel={text(messages.app.commons.navigation.help)}
            onPress={onInfoPress}
            style={styles.info}
          >
            <Icon name="info" size={24} color={colors.TEXT_GREEN} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  title: { flexShrink: 1, marginTop: 5 },
  tags: { flexDirection: 'row' },
  points: { marginRight: 8 },
  info: { alignSelf: 'center', marginLeft: 8 },
});
