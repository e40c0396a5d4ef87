import { StyleSheet, View } from 'react-native';
import { Button } from '../../button/Button';
import { BUTTON_SIZE_TYPES } from '../../button/buttonSchema';
import { Touchable } from '../../button/Touchable';
import { Loader } from '../../Loader';
import { centred, colors, inRow } from '../../theme/theme';
import { CountryChoice, selectorRowProps, type CountrySelectorProps } from './CountryChoice';

type Props = CountrySelectorProps & { buttonText?: string };

/** The current pick in a row, with a small button at its end. Either takes the press. */
export const NewCountrySelector = ({ buttonText, ...props }: Props) => (
  <View style={[styles.row, props.disabled && styles.disabled, props.styleWrapper]}>
    <Touchable {...selectorRowProps(props)} style={styles.choice}>
      {props.inProgress ? <Loader color={colors.TEXT_BLACK} /> : <CountryChoice {...props} />}
    </Touchable>
    {!props.inProgress && (
      <Button
        size={BUTTON_SIZE_TYPES.SMALL}
        disabled={props.disabled}
        onPress={props.onPress}
        styleWrapper={styles.button}
        styleText={styles.buttonText}
      >
        {buttonText}
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, ...inRow },
  disabled: { opacity: 0.5 },
  choice: { flex: 1, ...inRow, alignSelf: 'stretch' },
  button: {
    alignSelf: 'center',
    height: 40,
    ...centred,
    padding: 8,
    borderRadius: 12,
    backgroundColor: colors.MAIN_GRAY_200,
  },
  buttonText: { color: colors.TEXT_BLACK },
});
