// Follows ViewShadowNode.cpp, android/react/renderer/components/view/HostPlatformViewTraitsInitializer.h
import type { Platform } from '../native/answers';
import type { ViewNode } from '../native/views';

/** Handlers for which a view must be there. `onLayout` and those of a screen reader need none. */
const HEARD = /^on(Pointer(?!Cancel)|Click|Touch|Responder|(Move|Start)ShouldSetResponder|ShouldBlockNativeResponder)/;
const BORDER = /^border(Left|Top|Right|Bottom|Start|End|Horizontal|Vertical)?Width$/;

/** Only these are left out where nothing needs them. */
const PLAIN = /^RCT(ScrollContent)?View$/;
/** Parts of a text. */
const UNSEEN = /^RCT(VirtualText|RawText)$/;

const isSeen = (color: unknown) => (typeof color === 'number' ? color >>> 24 !== 0 : Boolean(color));
const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0;
const isNeither = (value: unknown, usual: string | number) => value != null && value !== usual;

const hasAny = (props: ViewNode['props'], name: RegExp, isMeant: (value: unknown) => boolean) =>
  Object.keys(props).some((each) => name.test(each) && isMeant(props[each]));

/** Whether a view holds the native views of its children, which otherwise go to the next one around it. */
export function formsStackingContext({ viewName, props }: ViewNode, platform: Platform): boolean {
  if (UNSEEN.test(viewName) || props.display === 'contents') return false;
  return (
    !PLAIN.test(viewName) ||
    props.collapsable === false ||
    props.pointerEvents === 'box-only' ||
    props.pointerEvents === 'none' ||
    Boolean(props.nativeID || props.accessible || props.removeClippedSubviews) ||
    Boolean(props.accessibilityElementsHidden || props.accessibilityViewIsModal) ||
    isNeither(props.importantForAccessibility, 'auto') ||
    isFilled(props.experimental_accessibilityOrder) ||
    isNeither(props.opacity, 1) ||
    isFilled(props.transform) ||
    (props.zIndex != null && props.position !== 'static') ||
    props.display === 'none' ||
    isNeither(props.overflow, 'visible') ||
    isSeen(props.shadowColor) ||
    isNeither(props.cursor, 'auto') ||
    isFilled(props.filter) ||
    isNeither(props.mixBlendMode, 'normal') ||
    props.isolation === 'isolate' ||
    hasAny(props, HEARD, Boolean) ||
    (platform === 'android' && Boolean(props.elevation))
  );
}

/** Whether there is a native view for it at all. `around` is what it stands in, which may ask for one. */
export function formsView(view: ViewNode, platform: Platform, around?: ViewNode): boolean {
  const { viewName, props } = view;
  if (UNSEEN.test(viewName) || props.display === 'contents') return false;
  return (
    formsStackingContext(view, platform) ||
    around?.props.collapsableChildren === false ||
    isSeen(props.backgroundColor) ||
    hasAny(props, BORDER, (width) => width != null) ||
    Boolean(props.testID) ||
    isFilled(props.boxShadow) ||
    isFilled(props.experimental_backgroundImage) ||
    Number(props.outlineWidth) > 0 ||
    (platform === 'android' &&
      Boolean(
        props.nativeBackgroundAndroid ||
        props.nativeForegroundAndroid ||
        props.focusable ||
        props.hasTVPreferredFocus ||
        props.needsOffscreenAlphaCompositing ||
        props.renderToHardwareTextureAndroid ||
        props.screenReaderFocusable,
      ))
  );
}
