import type { ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { ReviewStatus } from '#/api/records/userReceipt';
import { H5, PS, type TextProps } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { RejectionLine } from './RejectionLine';

type Props = {
  rejectionsData?: ReviewStatus['rejections'] | null;
  title: string;
  titleComponent?: ComponentType<TextProps>;
  styleTitle?: StyleProp<TextStyle>;
};

/** Why the review has refused something: its reasons, and the reviewer's own words. */
export function RejectionsBlock({ rejectionsData, title, titleComponent: Title = H5, styleTitle }: Props) {
  const { reasons, message } = rejectionsData ?? {};
  return (
    <View style={styles.block}>
      <Title color={colors.TEXT_GREY_LIGHT} style={styleTitle}>
        {title}
      </Title>
      {Array.isArray(reasons) && reasons.map((reason, index) => <RejectionLine key={index} reason={reason} />)}
      <PS>{message}</PS>
    </View>
  );
}

const styles = StyleSheet.create({ block: { width: '100%', gap: sizes.SPACING_XXS } });
