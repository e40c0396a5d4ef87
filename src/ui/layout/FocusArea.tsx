import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { focus } from '#/platform/focus';

type Props = ViewProps & { ref?: Ref<View>; isInFront?: boolean };

/** Fills its place and takes the focus when it comes to the front: a screen, or a step that replaces another. */
export function FocusArea({ ref, isInFront = true, ...props }: Props) {
  const area = useRef<View>(null);
  useImperativeHandle(ref, () => area.current!, []);
  useEffect(() => {
    if (isInFront) return focus.moveInto(area.current);
  }, [isInFront]);
  return <View {...props} ref={area} tabIndex={-1} collapsable={false} style={styles.area} />;
}

const styles = StyleSheet.create({
  // It gets the focus only to hand it on, so a browser's ring around it would mean nothing.
  area: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});
