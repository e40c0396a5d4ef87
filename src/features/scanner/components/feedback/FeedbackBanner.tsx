import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{
  /** The user has answered: the banner thanks. */
  isAnswered: boolean;
  /** The left side of the question. */
  question: ReactNode;
}>;

/** Asks for a quick opinion at the top of a sheet. */
export function FeedbackBanner({ isAnswered, question, children }: Props) {
  const text = useText();
  if (isAnswered) {
    return (
      <AccessibleView role="status" style={[styles.banner, styles.thanks]}>
        <H5 style={styles.text}>{text(messages.app.scanner.barcodeless.feedback.banner.thankYou)}</H5>
        <Icon name="check-circle" color={colors.TEXT_WHITE} />
      </AccessibleView>
    );
  }
  return (
    <View style={styles.banner}>
      <View style={styles.text}>{question}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...inRow,
    flexWrap: 'wrap',
    gap: sizes.SPACING_S,
    margin: sizes.SPACING_XS,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.TEXT_BLACK,
  },
  thanks: { backgroundColor: colors.BRAND_GREEN_MEDIUM },
  text: { flex: 1, color: colors.TEXT_WHITE },
});
