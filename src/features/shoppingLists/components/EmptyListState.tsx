import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyState } from '#/ui/layout/EmptyState';
import { sizes } from '#/ui/theme/theme';

/** Stands in the middle of a list that has nothing to show. */
export const EmptyListState = (props: ComponentProps<typeof EmptyState>) => (
  <EmptyState {...props} style={styles.notice} />
);

const styles = StyleSheet.create({
  notice: { flexGrow: 1, justifyContent: 'center', paddingTop: sizes.SPACING_M },
});
