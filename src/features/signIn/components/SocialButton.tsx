import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Loader } from '#/ui/Loader';
import { H5 } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';

type Props = {
  icon?: ReactNode;
  text?: string;
  onPress: () => void;
  inProgress?: boolean;
  testId?: string;
  styleWrapper?: StyleProp<ViewStyle>;
};

export const SocialButton = ({ icon, text, onPress, inProgress = false, testId, styleWrapper }: Props) => (
  <Touchable
    testID={testId}
    aria-label={text}
    aria-busy={inProgress}
    activeOpacity={0.7}
    onPress={onPress}
    style={[styles.row, styleWrapper]}
  >
    {inProgress ? (
      <Loader aria-hidden color={colors.TEXT_BLACK} />
    ) : (
      <>
        <View style={styles.logo}>{icon}</View>
        <H5 numberOfLines={1} isVisible={Boolean(text)}>
          {text}
        </H5>
      </>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    height: 48,
    ...centred,
    paddingHorizontal: 48,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  logo: { position: 'absolute', left: sizes.SPACING_BASE },
});
