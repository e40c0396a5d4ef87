import type { ComponentType } from 'react';
import { StyleSheet, type StyleProp, type TouchableOpacityProps, type ViewStyle } from 'react-native';
import { TouchableOpacity } from 'react-native-gesture-handler';

const TwoViews = TouchableOpacity as ComponentType<TouchableOpacityProps & { containerStyle: StyleProp<ViewStyle> }>;

/** The styles that place a touchable among its neighbours. */
const OUTER =
  /^(alignSelf|bottom|end|flex(Basis|Grow|Shrink)?$|inset|left|margin|(max|min)?(height|width)$|position|right|start|top|zIndex)/i;

/** Takes part in the gestures around it. It is two views, one in the other, and shares its style between them. */
export function GestureTouchable({ style, ...props }: TouchableOpacityProps) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const stylesOf = (isOuter: boolean) => Object.fromEntries(entries.filter(([name]) => OUTER.test(name) === isOuter));
  return (
    <TwoViews
      {...props}
      accessibilityLabel={props['aria-label'] ?? props.accessibilityLabel}
      accessibilityState={{
        busy: props['aria-busy'],
        checked: props['aria-checked'],
        disabled: props.disabled ?? undefined,
        expanded: props['aria-expanded'],
        selected: props['aria-selected'],
      }}
      containerStyle={stylesOf(true)}
      style={[styles.inner, stylesOf(false)]}
    />
  );
}

const styles = StyleSheet.create({ inner: { flexGrow: 1 } });
