import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Loader } from '../Loader';
import { H4, H6 } from '../text/Text';
import { scale } from '../theme/scaling';
import { centred, colors } from '../theme/theme';
import { Button, type ButtonProps } from './Button';

type Props = Omit<ButtonProps, 'children'> & {
  info?: string | number;
  infoDescription?: string;
  loading?: boolean;
  infoStyle?: StyleProp<TextStyle>;
  infoDescriptionStyle?: StyleProp<TextStyle>;
};

/** A half-width tile with a value over its caption. */
export const ButtonInfo = ({
  info,
  infoDescription,
  loading = false,
  infoStyle,
  infoDescriptionStyle,
  styleWrapper,
  ...props
}: Props) => (
  <Button activeOpacity={0.7} {...props} styleWrapper={[styles.tile, styleWrapper]}>
    <View style={styles.column}>
      {loading ? (
        <Loader color={colors.BRAND_GREEN_MEDIUM} />
      ) : (
        <>
          <H4 style={[styles.info, infoStyle]}>{info}</H4>
          <H6 style={[styles.description, infoDescriptionStyle]}>{infoDescription}</H6>
        </>
      )}
    </View>
  </Button>
);

const styles = StyleSheet.create({
  tile: {
    width: '48%',
    paddingVertical: scale(10),
    borderRadius: 8,
    borderWidth: 0,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  /** As high while it loads as with its two lines. */
  column: { minHeight: 38, ...centred },
  info: { color: colors.BRAND_GREEN_MEDIUM, textAlign: 'center' },
  description: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
});
