import { StyleSheet } from 'react-native';
import { keyboard } from '#/platform/keyboard';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { P } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';
import { fillBox, fillSides, InputWrapper, LINE_HEIGHT, type FramedProps } from './InputWrapper';

type Props = {
  /** The label of the choice; the placeholder shows when absent. */
  chosen?: string;
  picture?: PictureSource;
  placeholder?: string;
  numberOfLines?: number;
  testID?: string;
  onPress: () => void;
};

/** The framed field that shows a choice and opens its list. */
export function SelectOpener({
  chosen,
  picture,
  placeholder,
  numberOfLines,
  testID,
  onPress,
  ...frame
}: FramedProps<Props>) {
  const { label, disabled } = frame;
  const shown = chosen ?? placeholder;
  return (
    <InputWrapper {...frame}>
      {() => (
        <Touchable
          aria-label={[label, shown].filter(Boolean).join(', ')}
          testID={testID}
          disabled={disabled}
          onPress={() => {
            keyboard.hide();
            onPress();
          }}
          style={[styles.opener, disabled && styles.disabled]}
        >
          {picture ? (
            <Illustration
              source={picture}
              width={24}
              height={LINE_HEIGHT}
              resizeMode="contain"
              style={styles.picture}
            />
          ) : null}
          <P numberOfLines={numberOfLines} style={[styles.text, chosen === undefined && styles.placeholder]}>
            {shown}
          </P>
          <Icon name="arrow-down" size={LINE_HEIGHT} color={colors.TEXT_GREY_LIGHT} style={styles.arrow} />
        </Touchable>
      )}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({
  opener: { ...fillBox, ...fillSides, ...inRow },
  disabled: { opacity: 0.5 },
  picture: { marginRight: sizes.SPACING_XS },
  text: { flex: 1, minWidth: 0, lineHeight: LINE_HEIGHT }, // or a browser makes room for a long word
  placeholder: { color: colors.TEXT_GREY_LIGHT },
  arrow: { marginLeft: 16 },
});
