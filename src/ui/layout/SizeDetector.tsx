import { useState, type ReactNode } from 'react';
import { View, type LayoutChangeEvent, type ViewProps } from 'react-native';

type Size = { width: number; height: number };

/** Draws its content for its own size, which is 0 by 0 until the first layout. */
export function SizeDetector({
  children,
  onLayout,
  ...props
}: Omit<ViewProps, 'children'> & { children: (size: Size) => ReactNode }) {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  function measure(event: LayoutChangeEvent) {
    const { width, height } = event.nativeEvent.layout;
    setSize({ width, height });
    onLayout?.(event);
  }
  return (
    <View {...props} onLayout={measure}>
      {children(size)}
    </View>
  );
}
