import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { EmptyState } from '../layout/EmptyState';
import { ScrollContainer } from '../layout/ScrollContainer';
import { colors } from '../theme/theme';

type Props = { title?: string; text?: string; styleScrollView?: StyleProp<ViewStyle> };

/** In place of a list that has no entries. */
export const NoContentInfiniteScroll = ({ title, text, styleScrollView }: Props) => (
  <ScrollContainer tabIndex={0} style={[styles.panel, styleScrollView]}>
    <EmptyState title={title} text={text} />
  </ScrollContainer>
);

const styles = StyleSheet.create({
  panel: { width: '100%', backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
});
