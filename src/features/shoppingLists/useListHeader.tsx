import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, type ComponentProps } from 'react';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { HeaderRightShopping } from './components/HeaderRightShopping';
import { ListHeader } from './components/ListHeader';
import { useHeldList } from './useFetchedList';

/** They work on the list that the store holds. */
const ListButtons = ({ shoppingListId }: { shoppingListId: string }) => (
  <HeaderRightShopping disabled={!useHeldList(shoppingListId)} />
);

/** Gives the screen a list's header. Its parts follow the list themselves: new options would draw the whole stack again. */
export function useListHeader({ shoppingListId, shoppingListName, updatedAt }: ComponentProps<typeof ListHeader>) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitleAlign: 'center',
      headerTitle: () => <ListHeader {...{ shoppingListId, shoppingListName, updatedAt }} />,
      headerLeft: () => <VyHeaderBackButton />,
      headerRight: () => <ListButtons shoppingListId={shoppingListId} />,
    });
  }, [navigation, shoppingListId, shoppingListName, updatedAt]);
}
