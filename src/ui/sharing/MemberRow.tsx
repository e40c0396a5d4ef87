import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { P } from '../text/Text';
import { inRow, sizes } from '../theme/theme';
import { MemberPicture } from './MemberPicture';

/** One member of a shared bag or list; the children stand at the right end. */
export const MemberRow = ({ label, image, children }: PropsWithChildren<{ label: string; image?: string }>) => (
  <View role="listitem" style={styles.row}>
    <MemberPicture size={40} image={image} style={styles.picture} />
    <P numberOfLines={2} style={styles.label}>
      {label}
    </P>
    <View>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { height: 56, ...inRow, gap: sizes.SPACING_BASE },
  picture: { borderWidth: 0 },
  label: { flex: 1, minWidth: 0 }, // or a browser makes room for a long word, and none for the children
});
