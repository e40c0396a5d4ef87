import { StyleSheet, View } from 'react-native';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { Loader } from '#/ui/Loader';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { cardStyles } from './cardStyles';

export function LoadingCard() {
  const text = useText();
  return (
    <View style={[cardStyles.card, cardStyles.alone]}>
      <View style={styles.bars}>
        <View style={[styles.bar, { width: '45%' }]} />
        <View style={[styles.bar, { width: '65%' }]} />
      </View>
      <View style={cardStyles.divider} />
      <Loader
        aria-label={text(messages.app.stations.header.loading)}
        color={colors.BRAND_GREEN_MEDIUM}
        style={styles.button}
      />
    </View>
  );
}

type Props = Pick<ButtonProps, 'variant'> & {
  title: TextDescriptor;
  description: TextDescriptor;
  action: TextDescriptor;
  onPress: () => void;
};

/** Says why there is no station to offer, and what helps. */
export function NoStationCard({ title, description, action, variant, onPress }: Props) {
  const text = useText();
  return (
    <View style={[cardStyles.card, cardStyles.alone]}>
      <View>
        <H4>{text(title)}</H4>
        <PS color={colors.TEXT_GREY_MEDIUM}>{text(description)}</PS>
      </View>
      <View style={cardStyles.divider} />
      <Button variant={variant} onPress={() => onPress()}>
        {text(action)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { gap: 10 },
  bar: { height: 20, borderRadius: sizes.RADIUS_S, backgroundColor: colors.MAIN_GRAY_200 },
  button: { height: 40, borderRadius: 20, backgroundColor: colors.MAIN_GRAY_200 },
});
