import { NavigationContext, type ParamListBase } from '@react-navigation/native';
import { CardAnimationContext, type StackNavigationProp } from '@react-navigation/stack';
import { use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';
import { measureInWindow } from '#/platform/windowSize';
import { useIsScreenInFront } from '../sheet/useIsScreenInFront';
import { TooltipLayer, type Size, type TooltipLook } from './TooltipLayer';

/** The screen's own entrance has ended by then, but for a slow machine's. */
const MEASURE_DELAY = 800;

export type TooltipProps = TooltipLook & {
  /** What the tooltip points at. */
  children?: ReactNode;
  isVisible?: boolean;
};

/** Dims the screen around its children and lets `content` float beside them. Only `isVisible` shows and hides it. */
export function Tooltip({ children, isVisible: isWanted = false, ...look }: TooltipProps) {
  // While the screen above slides away, this one still moves, too.
  const isCovered = Boolean(use(CardAnimationContext)?.next);
  const isVisible = useIsScreenInFront(isWanted) && isWanted && !isCovered;
  const ref = useRef<View>(null);
  const [anchor, setAnchor] = useState<LayoutRectangle>();
  const [size, setSize] = useState<Size>(); // kept while hidden: the next time, nothing has to be measured first

  const measure = useEffectEvent(() => {
    measureInWindow(ref.current, (x, y, width, height) => setAnchor({ x, y, width, height }));
  });
  useEffect(() => {
    const timer = setTimeout(() => measure(), MEASURE_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const followAnchor = useEffectEvent(() => {
    if (anchor) measure();
  });
  useEffect(() => {
    if (isVisible) followAnchor(); // it may have been scrolled since
  }, [isVisible]);
  const navigation = use(NavigationContext) as StackNavigationProp<ParamListBase> | undefined;
  useEffect(() => navigation?.addListener('transitionEnd', () => followAnchor()), [navigation]);

  return (
    <>
      <View ref={ref} collapsable={false} style={styles.anchor}>
        {children}
      </View>
      {isVisible && (
        <TooltipLayer {...look} anchor={anchor} size={size} onSizeChange={setSize}>
          {children}
        </TooltipLayer>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  anchor: { alignSelf: 'flex-start' },
});
