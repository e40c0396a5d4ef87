import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { HiddenView } from '#/ui/blocks/HiddenView';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H5, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { getValuesString } from '../valueChips';

export type ElementProps = { data: HistoryEntry; currency?: string; rate?: number | null };

/** The entry's XP, Coins and cash. */
export const amountChips = ({ data, currency, rate }: ElementProps, forceSymbol = '') =>
  getValuesString({ values: data, currency, rate, forceSymbol, justValue: true });

const ICON_SIZE = scale(24);

type Props = {
  icon: PictureSource;
  /** Of a glyph. */
  color?: string;
  /** Null leaves its line out. */
  title?: string | null;
  subtitle?: string;
  chips: ReactNode;
  /** The title takes as many lines as it needs. */
  wraps?: boolean;
  /** The user is too young to read the texts. */
  isRestricted?: boolean;
  /** Rows of details. */
  children?: ReactNode[];
};

/** What every row of the history looks like. */
export const ElementFrame = ({ icon, color, title, subtitle, chips, wraps, isRestricted, children }: Props) => (
  <View testID="history-row" style={styles.frame}>
    <View style={styles.line}>
      <View style={[styles.head, !children?.length && styles.tall]}>
        <Illustration source={icon} size={ICON_SIZE} color={color} style={styles.icon} />
        <View aria-hidden={isRestricted} style={styles.texts}>
          {title !== null && <H5 numberOfLines={wraps ? undefined : 2}>{title}</H5>}
          {subtitle ? <PS color={title === null ? undefined : colors.TEXT_GREY_LIGHT}>{subtitle}</PS> : null}
          {isRestricted && <HiddenView style={styles.veil} />}
        </View>
      </View>
      <View style={styles.chips}>{chips}</View>
    </View>
    {children}
  </View>
);

type DetailProps = { label?: string; chips: ReactNode; isPale?: boolean };

export const DetailRow = ({ label, chips, isPale }: DetailProps) => (
  <View style={styles.line}>
    <View style={styles.head}>
      <View style={styles.icon} />
      <PS numberOfLines={isPale ? 1 : undefined} style={styles.texts}>
        {label}
      </PS>
    </View>
    <View style={[styles.chips, isPale && styles.pale]}>{chips}</View>
  </View>
);

const styles = StyleSheet.create({
  frame: { gap: sizes.SPACING_XXS, paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
  line: { ...inRow, gap: sizes.SPACING_XS },
  head: { flex: 1, ...inRow, gap: sizes.SPACING_S },
  tall: { minHeight: 40 },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  texts: { flex: 1 },
  veil: { margin: -6 },
  chips: {
    maxWidth: 100,
    ...inRow,
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: sizes.SPACING_XXS,
  },
  // A third of some Coins has endless digits: the label makes room for them.
  pale: { maxWidth: '100%', flexShrink: 1, flexWrap: 'nowrap', overflow: 'hidden', opacity: 0.6 },
});
