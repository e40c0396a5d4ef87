import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, type ComponentType } from 'react';
import { HeaderRightBalance } from '#/features/balance/components/HeaderRightBalance';
import type { TextDescriptor } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';

type Options = { BackButton?: ComponentType; isBetaVisible?: boolean };

/** Gives the screen a header with the user's Coins and the help on cashback. */
export function useCashbackHeader(
  title: TextDescriptor,
  { BackButton = VyHeaderBackButton, isBetaVisible }: Options = {},
) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={title} isBetaVisible={isBetaVisible} />,
      headerLeft: () => <BackButton />,
      headerRight: () => <HeaderRightBalance onPressInfo={IntercomService.openCashbackArticle} />,
    });
  }, [navigation, title, isBetaVisible, BackButton]);
}
