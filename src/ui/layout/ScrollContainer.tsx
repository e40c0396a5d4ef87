import { Platform, ScrollView, StyleSheet, View, type ColorValue } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from './KeyboardAwareScrollView';

type Props = KeyboardAwareScrollViewProps & {
  keyboardAware?: boolean;
  /** Shows behind the content and where it is pulled down past its top. */
  hiddenBackgroundColorTop?: ColorValue;
  /** Shows behind the content and where it is pushed up past its end. */
  hiddenBackgroundColorBottom?: ColorValue;
};

const isWeb = Platform.OS === 'web';

/** From this version on the keyboard brings a bar of its own. */
const hasKeyboardBar = Platform.OS === 'android' && Number(Platform.Version) >= 34;
const KEYBOARD_BAR_SPACE = 120;

/** The app's vertical scroll view. */
export function ScrollContainer({
  keyboardAware = false,
  extraScrollHeight,
  hiddenBackgroundColorTop: topColor,
  hiddenBackgroundColorBottom: bottomColor,
  children,
  ...props
}: Props) {
  const scrollProps = {
    // In a browser any scrolling would count as a drag, also the one that brings a field into view.
    keyboardDismissMode: isWeb ? 'none' : 'on-drag',
    keyboardShouldPersistTaps: 'handled',
    showsVerticalScrollIndicator: false,
    ...props,
  } as const;
  const content = (
    <>
      {topColor ? <View style={[styles.layerTop, { backgroundColor: topColor }]} /> : null}
      {bottomColor ? <View style={[styles.layerBottom, { backgroundColor: bottomColor }]} /> : null}
      {children}
    </>
  );
  return keyboardAware ? (
    <KeyboardAwareScrollView
      {...scrollProps}
      extraScrollHeight={hasKeyboardBar ? KEYBOARD_BAR_SPACE : extraScrollHeight}
    >
      {content}
    </KeyboardAwareScrollView>
  ) : (
    <ScrollView {...scrollProps}>{content}</ScrollView>
  );
}

const styles = StyleSheet.create({
  layerTop: { position: 'absolute', zIndex: -1, top: '-200%', right: 0, bottom: 0, left: 0 },
  // A browser would let the user scroll down into it.
  layerBottom: { position: 'absolute', zIndex: -1, top: 0, right: 0, bottom: isWeb ? 0 : '-200%', left: 0 },
});
