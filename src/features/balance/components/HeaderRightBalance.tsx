import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { Loader } from '#/ui/Loader';
import { Icon } from '#/ui/picture/Icon';
import { H4 } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import { isInProgress, selectPoints } from '../balanceSelectors';
import { useFetchedBalance } from '../useFetchedBalance';

const { commons } = messages.app;

type Props = { onPressInfo?: () => unknown; showAsCard?: boolean; style?: StyleProp<ViewStyle> };

/** The user's Coins at a header's right. */
export function HeaderRightBalance({ onPressInfo, showAsCard = false, style }: Props) {
  const text = useText();
  const balance = useSelect(selectPoints);
  const { phase } = useFetchedBalance();
  const points = phase === 'ready' ? balance : '-';
  const isLoading = useSelect(isInProgress) || phase === 'awaited';
  if (!useSelect(selectIsShowPoints)) return null;

  return showAsCard ? (
    <View style={styles.row}>
      <CardTagContainer isVisible tagType={TAG_TYPE.POINTS} tagSize={TAG_SIZE.MEDIUM} tagText={String(points)} />
    </View>
  ) : (
    <View style={[styles.row, style]}>
      {onPressInfo && (
        <Touchable aria-label={text(commons.navigation.help)} onPress={() => onPressInfo()} style={styles.info}>
          <Icon name="info" size={24} color={colors.TEXT_GREEN} />
        </Touchable>
      )}
      <TagDrawing name="points" label={text(commons.curencies.points)} style={styles.coin} />
      {isLoading ? <Loader color={colors.TEXT_BLACK} aria-label={text(commons.curencies.points)} /> : <H4>{points}</H4>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, marginRight: 15 },
  info: { marginRight: 8 },
  coin: { marginRight: 5 },
});
