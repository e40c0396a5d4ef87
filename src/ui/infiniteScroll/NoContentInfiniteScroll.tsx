import type { ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { EmptyList } from '#/assets/illustrations/EmptyList';
import { ScrollContainer } from '../layout/ScrollContainer';
import { H2, P } from '../text/Text';
import { colors, sizes } from '../theme/theme';

type Props = Pick<ComponentProps<typeof ScrollContainer>, 'refreshControl'> & {
  title?: string;
  text?: string;
  styleScrollView?: StyleProp<ViewStyle>;
};

/** In place of a list that has no entries. */
export const NoContentInfiniteScroll = ({ title, text, styleScrollView, refreshControl }: Props) => (
  <ScrollContainer
    tabIndex={0}
    refreshControl={refreshControl}
    style={[styles.panel, styleScrollView]}
    contentContainerStyle={styles.content}
  >
    <EmptyList />
    <H2 style={styles.title}>{title}</H2>
    <P style={styles.text}>{text}</P>
  </ScrollContainer>
);

const styles = StyleSheet.create({
  panel: { width: '100%', backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  content: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_M, paddingTop: sizes.SPACING_L },
  title: { marginTop: sizes.SPACING_XS, textAlign: 'center' },
  text: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});
