import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ColorValue, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';

type Props = PropsWithChildren<Pick<ScrollViewProps, 'refreshControl'>> & {
  bgColor?: ColorValue;
  /** Shows above the content when it is pulled down. */
  bgColorHeader?: ColorValue;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** The scrolling frame of a money screen. */
export const ScreenWithImage = ({ bgColor, bgColorHeader, refreshControl, styleWrapper, children }: Props) => (
  <View style={[styles.screen, { backgroundColor: bgColor }, styleWrapper]}>
    <ScrollContainer
      keyboardAware
      hiddenBackgroundColorTop={bgColorHeader}
      hiddenBackgroundColorBottom={bgColor}
      refreshControl={refreshControl}
    >
      <View style={{ backgroundColor: bgColor }}>{children}</View>
    </ScrollContainer>
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
