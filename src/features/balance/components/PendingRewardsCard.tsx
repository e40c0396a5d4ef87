import { Fragment, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { commons, dashboard } = messages.app;

type Props = {
  isVisible?: boolean;
  /** Grams. */
  co2?: number;
  points?: number;
  /** Written in the user's money already. */
  cash?: string | number | null;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** What the user gets once it has been approved. */
export function PendingRewardsCard({ isVisible, co2, points, cash, wrapperStyle }: Props) {
  const text = useText();
  const [expanded, setExpanded] = useState(false);
  const items = [
    { label: text(commons.terms.cash), value: cash },
    { label: text(singleOrPlural(points, commons.curencies.point, commons.curencies.points)), value: points },
    { label: text(dashboard.profile.co2), value: co2 && `~${co2}g` },
  ].filter(({ value }) => value);
  if (!isVisible || !items.length) return null;

  return (
    <View style={[styles.card, wrapperStyle]}>
      <Touchable aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.head}>
        <Icon name="reload" size={20} />
        <H5 style={styles.title}>{text(dashboard.pending.title)}</H5>
        <Icon name={expanded ? 'arrow-up' : 'arrow-down'} size={20} />
      </Touchable>
      {expanded && (
        <>
          <View style={styles.items}>
            {items.map(({ label, value }, index) => (
              <Fragment key={label}>
                {index > 0 && <View style={styles.separator} />}
                <View style={styles.item}>
                  <H5>{value}</H5>
                  <FN>{label}</FN>
                </View>
              </Fragment>
            ))}
          </View>
          <FN style={styles.note}>{text(dashboard.pending.note)}</FN>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT },
  head: { ...inRow, gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  title: { flex: 1 },
  items: { flexDirection: 'row', justifyContent: 'space-evenly' },
  item: { alignItems: 'center' },
  separator: { width: 1, backgroundColor: colors.MAIN_BLUE_200, opacity: 0.4 },
  note: { padding: sizes.SPACING_BASE, textAlign: 'center' },
});
