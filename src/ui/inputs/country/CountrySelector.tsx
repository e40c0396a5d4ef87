import { StyleSheet } from 'react-native';
import { Touchable } from '../../button/Touchable';
import { Loader } from '../../Loader';
import { Icon } from '../../picture/Icon';
import { colors, inRow, sizes } from '../../theme/theme';
import { CountryChoice, selectorRowProps, type CountrySelectorProps } from './CountryChoice';

/** A white pill with the current pick, which opens a choice. */
export const CountrySelector = (props: CountrySelectorProps) => (
  <Touchable
    {...selectorRowProps(props)}
    style={[styles.pill, props.disabled && styles.disabled, props.inProgress && styles.busy, props.styleWrapper]}
  >
    {props.inProgress ? (
      <Loader color={colors.TEXT_BLACK} />
    ) : (
      <>
        <CountryChoice {...props} />
        <Icon name="arrow-down" style={[styles.arrow, props.styleText]} />
      </>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  pill: {
    ...inRow,
    justifyContent: 'flex-start',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 40,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  disabled: { opacity: 0.5 },
  busy: { paddingHorizontal: 12 },
  arrow: { fontSize: 15, marginLeft: sizes.SPACING_XXS, color: colors.TEXT_BLACK },
});
