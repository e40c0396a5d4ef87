import type { ComponentType } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { InNews, liveRegion, newsOf } from '../text/news';

type Props<Own> = Own & {
  /** The control to draw with, for a view that moves. */
  component?: ComponentType<Own>;
};

/** Android would stop at a named group, to say what is written above it. An iPhone passes over it. */
const unnamed = { 'aria-label': undefined, accessibilityLabel: undefined };
const isGroup = ({ role, accessibilityRole }: Omit<ViewProps, 'style'>) =>
  /group$/.test(role ?? accessibilityRole ?? '');

/**
 * A view that a screen reader knows by a name, by its news or by a gesture. On a phone an ordinary view is left out
 * where it draws nothing, and takes all of that with it.
 */
export function SpokenView<Own extends Omit<ViewProps, 'style'>>({ component, ...props }: Props<Own>) {
  const Control = (component ?? View) as ComponentType<ViewProps>;
  const news = newsOf(props);
  const name = Platform.OS === 'android' && isGroup(props) && unnamed;
  const view = <Control collapsable={false} {...liveRegion(news)} {...props} {...name} />;
  return news || props['aria-live'] ? <InNews value={news}>{view}</InNews> : view;
}
