import { StyleSheet, View, type ColorValue } from 'react-native';
import { H1, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

type Props = { title: string; description: string; colorBackground: ColorValue; colorText: ColorValue };

export const AuthScreensHeader = ({ title, description, colorBackground, colorText }: Props) => (
  <View style={[styles.band, { backgroundColor: colorBackground }]}>
    <H1 color={colorText}>{title}</H1>
    <P color={colorText}>{description}</P>
  </View>
);

const styles = StyleSheet.create({
  band: { width: '100%', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_M },
});
