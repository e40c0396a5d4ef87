import { StyleSheet } from 'react-native';

/** The first column takes what is free, the last one stands at the right; a single column is both. */
export const columnBox = (index: number, lastIndex: number) => [
  index === 0 && styles.first,
  index === lastIndex && styles.last,
];

const styles = StyleSheet.create({
  first: { flex: 1 },
  last: { width: 80, alignItems: 'flex-end' },
});
