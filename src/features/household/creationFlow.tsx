import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, type ReactNode } from 'react';
import type { TextDescriptor } from '#/i18n/messages';
import { HeaderTitleBeta } from '#/ui/header/HeaderTitleBeta';

/** What travels along the screens that create a bag. */
export type CreationParams = {
  isShowBetaHousehold?: boolean;
  /** The route on which it all began, when that is in another tab. */
  root?: string;
};

/** Gives the stack's header a title, with the badge unless that is turned off. */
export function useBetaTitle(title: TextDescriptor, isBetaVisible?: boolean, headerRight?: () => ReactNode) {
  const navigation = useNavigation();
  useLayoutEffect(
    () =>
      navigation.setOptions({
        headerTitle: () => <HeaderTitleBeta title={title} isBetaVisible={isBetaVisible} />,
        headerRight,
      }),
    [navigation, title, isBetaVisible, headerRight],
  );
}
