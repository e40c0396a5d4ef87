import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';
import { liveRegionProps } from '#/platform/screenReader';
import { LiveRegionContext, politenessOf } from '#/platform/screenReader/politeness';

type Props<Own> = Own & {
  /** The control to draw with, for a view that moves. */
  component?: ComponentType<Own>;
};

/**
 * A view that a screen reader knows by a name, by its news or by a gesture. On a phone an ordinary view is left out
 * where it draws nothing, and takes all of that with it.
 */
export function AccessibleView<Own extends Omit<ViewProps, 'style'>>({ component, ...props }: Props<Own>) {
  const Control = (component ?? View) as ComponentType<ViewProps>;
  const news = politenessOf(props);
  const view = <Control collapsable={false} {...props} {...liveRegionProps(props)} />;
  return news || props['aria-live'] ? <LiveRegionContext value={news}>{view}</LiveRegionContext> : view;
}
