import type { StackNavigationOptions } from '@react-navigation/stack';
import { back } from '#/core/navigation/navigationService';
import type { TextDescriptor } from '#/i18n/messages';
import type { LazyComponent } from '#/platform/lazyComponent';
import { HeaderRightClose } from '#/ui/header/HeaderRightClose';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { colors } from '#/ui/theme/theme';
import type { StatusBarConfig } from '#/ui/withStatusBarColor';

/** One row of a stack's table. */
export type StackRoute = {
  /** Loads with the first visit. Its properties are the route's parameters. */
  screen: LazyComponent;
  /** What the stack gives to the header; the rest is up to the screen. */
  header?: StackNavigationOptions;
  /** The stack's own card transition when absent. */
  transition?: 'fade' | 'fade_from_bottom';
  /** White with dark icons when absent. */
  statusBar?: StatusBarConfig;
  /** Further parameters that the route begins with. */
  params?: object;
  /** Properties that the screen gets from the stack where the parameters don't name them. */
  props?: object;
};

/** A stack's table: its routes by their names. */
export type StackRoutes = Record<string, StackRoute>;

export const hidden: StackNavigationOptions = { headerShown: false };

export const withBackButton: StackNavigationOptions = { headerShown: true, headerLeft: () => <VyHeaderBackButton /> };

export const titled = (title: TextDescriptor | ''): StackNavigationOptions => ({
  ...withBackButton,
  headerTitle: () => <VyHeaderTitle title={title} />,
});

/** With a cross in place of the arrow. */
export const closable = (title: TextDescriptor): StackNavigationOptions => ({
  ...titled(title),
  headerLeft: () => <HeaderRightClose color={colors.TEXT_GREEN} style={{ marginLeft: 8 }} onPress={back} />,
});
