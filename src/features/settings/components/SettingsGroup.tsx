import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText, type TextDescriptor } from '#/i18n/messages';
import { Border } from '#/ui/layout/Border';
import { H6 } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';

/** Rows on one card, under their category's heading. */
export function SettingsGroup({ title, children }: { title?: TextDescriptor; children: ReactNode }) {
  const text = useText();
  return (
    <View>
      {title && (
        <H6 role="heading" color={colors.TEXT_GREY_MEDIUM} style={styles.title}>
          {text(title)}
        </H6>
      )}
      <View style={styles.card}>
        {Children.map(
          children,
          (row, index) =>
            row && (
              <Fragment>
                {index > 0 && <Border />}
                {row}
              </Fragment>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: sizes.SPACING_XS, marginLeft: sizes.SPACING_XXS, textTransform: 'uppercase' },
  card: { ...outlined, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_WHITE },
});
