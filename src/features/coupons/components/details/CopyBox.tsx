import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { H4, P } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';

type Props = { value?: string; onCopyPress: () => void; styleWrapper?: StyleProp<ViewStyle> };

/** A text on one line, however long, and the button that copies it. */
export function CopyBox({ value, onCopyPress, styleWrapper }: Props) {
  const text = useText();
  return (
    <View style={[styles.box, styleWrapper]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} bounces={false} style={styles.line}>
        <Touchable onPress={() => onCopyPress()} style={styles.cell}>
          <P numberOfLines={1}>{value}</P>
        </Touchable>
      </ScrollView>
      <Touchable onPress={() => onCopyPress()} style={[styles.cell, styles.copy]}>
        <H4>{text(messages.app.commons.buttons.copy.text)}</H4>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', height: 50, ...outlined, borderRadius: sizes.RADIUS_S },
  /** Without a width of its own a browser would stretch the box to the text. */
  line: { flex: 1, width: 0 },
  cell: { justifyContent: 'center', paddingHorizontal: sizes.SPACING_S },
  copy: { borderLeftWidth: 1, borderLeftColor: colors.BORDER_GREY },
});
