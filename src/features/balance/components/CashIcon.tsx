import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { currencySymbolISO } from '#/core/user/userSelectors';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { H5 } from '#/ui/text/Text';

type Props = { currencyType?: string; styleWrapper?: StyleProp<ViewStyle> };

/** The unit in front of an amount. */
export function CashIcon({ currencyType, styleWrapper }: Props) {
  const currency = useSelect(currencySymbolISO);
  if (currencyType !== CURRENCY_TYPES.COINS && currencyType !== CURRENCY_TYPES.CASH) return null;
  return (
    <View style={[styles.place, styleWrapper]}>
      {currencyType === CURRENCY_TYPES.COINS ? <TagDrawing name="points" /> : <H5 style={styles.mark}>{currency}</H5>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { minWidth: 24, alignItems: 'center', justifyContent: 'center' },
  mark: { fontSize: 15, textTransform: 'uppercase' },
});
