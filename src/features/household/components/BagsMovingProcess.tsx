import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import messages, { useText } from '#/i18n/messages';
import { H6 } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import { AnimatedBagIcon } from './AnimatedBagIcon';

const PRIVATE_COLOR = colors.BACKGROUND_CONFIRM_LIGHT;

type Props = { privateAmount: number; isFetching: boolean; hColor?: string; hName?: string };

/** The user's own bag and the new one; both pulse while packages move. */
export function BagsMovingProcess({ privateAmount, isFetching, hColor = PRIVATE_COLOR, hName = '' }: Props) {
  const text = useText();
  const ownName = text(messages.app.houseHold.privateBag);
  return (
    <View style={styles.row}>
      <Bag name={ownName} color={PRIVATE_COLOR} amount={privateAmount} start={isFetching} />
      <Svg width={36} height={24}>
        <Path
          d="M2 12h.1M9 12h.1M16 12h17m-7-7 7 7-7 7"
          fill="none"
          stroke={colors.BRAND_GREEN_MEDIUM}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
      <Bag name={hName} color={hColor} amount={0} start={isFetching} />
    </View>
  );
}

const Bag = ({ name, ...icon }: { name: string; color: string; amount: number; start: boolean }) => (
  <View accessible style={styles.bag}>
    <AnimatedBagIcon {...icon} fadeIn infinite duration={600} />
    <H6 numberOfLines={1} style={styles.name}>
      {name}
    </H6>
  </View>
);

const styles = StyleSheet.create({
  row: { ...inRow, justifyContent: 'center' },
  bag: { alignItems: 'center' },
  name: {
    position: 'absolute',
    top: 124,
    width: 130,
    color: colors.TEXT_GREY_LIGHT,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
