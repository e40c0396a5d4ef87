import { StyleSheet, View, type ColorValue } from 'react-native';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, P } from '#/ui/text/Text';
import { font, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  icon?: PictureSource;
  /** Wins over `icon`. */
  iconName?: IconName;
  iconSize?: number;
  text: string;
  isBold?: boolean;
  textColor?: ColorValue;
  rightText?: string;
};

const DARK_GREY = '#333';

/** One fact about a lottery. */
export function InfoRow({ icon, iconName, iconSize = 24, text, isBold, textColor = DARK_GREY, rightText }: Props) {
  const Main = isBold ? H4 : P;
  return (
    <View style={styles.row}>
      {iconName ? (
        <Icon name={iconName} size={24} color={textColor} />
      ) : (
        <View>
          <Illustration source={icon} width={iconSize} height={iconSize} />
        </View>
      )}
      <Main color={textColor} style={[styles.main, !rightText && styles.alone]}>
        {text}
      </Main>
      {rightText ? <H4 style={styles.right}>{rightText}</H4> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_XS },
  main: { flexGrow: 1, flexShrink: 0, fontSize: font.FONT_SIZE_S },
  alone: { flexShrink: 1 },
  right: { flexShrink: 1, maxWidth: 250, color: DARK_GREY, fontSize: font.FONT_SIZE_S, textAlign: 'right' },
});
