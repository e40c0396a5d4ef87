import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { VyHeaderBackButton as Arrow } from '#/ui/header/VyHeaderBackButton';
import { Heading } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';

type Props = Pick<ComponentProps<typeof Arrow>, 'onPress' | 'color' | 'styleWrapper'> & { title?: string };

/** The survey's header bar: the kit's arrow with a title. */
export const VyHeaderBackButton = ({ title, color = colors.TEXT_BLACK, onPress, styleWrapper }: Props) => (
  <View style={[styles.bar, styleWrapper]}>
    {title ? (
      <Heading aria-level={1} numberOfLines={1} style={styles.title}>
        {title}
      </Heading>
    ) : null}
    <Arrow color={color} onPress={onPress} styleWrapper={styles.arrow} />
  </View>
);

const styles = StyleSheet.create({
  bar: { height: HEADER_HEIGHT, ...inRow, justifyContent: 'center' },
  title: { width: '90%', textAlign: 'center' },
  arrow: { position: 'absolute', left: 0 },
});
