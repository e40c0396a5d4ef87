import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ComingSoon } from '#/ui/ComingSoon';
import { headerStyles } from './headerStyles';
import { withBackButton } from './stacks/StackRoute';

/** Stands on every route whose feature isn't built yet. */
export function ComingScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();

  useLayoutEffect(() => {
    const isFirst = navigation.getState()?.routeNames[0] === name; // its tab leads elsewhere
    if (isFirst || !navigation.canGoBack()) return;
    navigation.setOptions({
      ...withBackButton,
      headerStyle: headerStyles.headerStyleWhite,
      headerShadowVisible: false,
    });
  }, [navigation, name]);

  return <ComingSoon />;
}
