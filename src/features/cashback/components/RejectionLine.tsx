import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { H5 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

const REASONS = new Map(Object.entries(messages.app.receipt.rejections));

/** Why a photo or a coupon was refused. A reason that the app has no words for leaves the line empty. */
export function RejectionLine({ reason = '', styleWrapper }: { reason?: string; styleWrapper?: StyleProp<ViewStyle> }) {
  const text = useText();
  const words = REASONS.get(reason);
  return <View style={[styles.line, styleWrapper]}>{words && <H5 color={colors.TEXT_ERROR}>{text(words)}</H5>}</View>;
}

const styles = StyleSheet.create({ line: { width: '100%', alignItems: 'flex-start' } });
