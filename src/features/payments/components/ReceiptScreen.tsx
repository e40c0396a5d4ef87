import type { ComponentType, PropsWithChildren } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle } from 'react-native';
import { PaidDrawing } from '#/assets/illustrations/moneyDrawings';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H1, P, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{
  header?: string;
  description?: string;
  footerText?: string;
  bgColor?: ColorValue;
  /** Shows above the page when it is pulled down. */
  bgColorHeader?: ColorValue;
  textColor?: ColorValue;
  align?: 'center' | 'left';
  paddingTop?: number;
  styleDescription?: StyleProp<TextStyle>;
  extraBlockBeforeHeader?: ComponentType;
  /** The content stands in the middle of the room that is left. */
  filled?: boolean;
}>;

/** A page that confirms something. */
export function ReceiptScreen({
  header,
  description,
  footerText,
  bgColor,
  bgColorHeader,
  textColor,
  align = 'center',
  paddingTop = 0,
  styleDescription,
  extraBlockBeforeHeader: ExtraBlock,
  filled,
  children,
}: Props) {
  const writing = { color: textColor, textAlign: align };
  return (
    <ScrollContainer
      hiddenBackgroundColorTop={bgColorHeader}
      style={{ backgroundColor: bgColor }}
      contentContainerStyle={[styles.page, { paddingTop: scale(paddingTop) }]}
      tabIndex={0}
    >
      {ExtraBlock && <ExtraBlock />}
      <View style={styles.drawing}>
        <PaidDrawing />
      </View>
      {header ? <H1 style={writing}>{header}</H1> : null}
      {description ? <P style={[writing, styleDescription]}>{description}</P> : null}
      <View style={[styles.content, align === 'center' && styles.centred, filled && styles.filled]}>{children}</View>
      {footerText ? <PS style={writing}>{footerText}</PS> : null}
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: sizes.SPACING_XS, padding: sizes.SPACING_M },
  drawing: { alignSelf: 'center', marginVertical: sizes.SPACING_XS },
  content: { alignItems: 'flex-start', marginVertical: sizes.SPACING_BASE },
  centred: { alignItems: 'center' },
  filled: { flexGrow: 1, justifyContent: 'center' },
});
