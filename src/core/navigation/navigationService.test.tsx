import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import {
  back,
  goBack,
  navigate,
  navigateAnotherStackWithParams,
  navigatePush,
  navigateWithoutHistory,
  navigationRef,
  replace,
  reset,
} from './navigationService';

const Root = createStackNavigator();
const Inner = createStackNavigator();
const Blank = () => null;

const Shop = () => (
  <Inner.Navigator>
    {['List', 'Item', 'Receipt'].map((name) => (
      <Inner.Screen key={name} name={name} component={Blank} />
    ))}
  </Inner.Navigator>
);

const App = ({ hasCrashed = false }) => (
  <NavigationContainer ref={navigationRef}>
    {!hasCrashed && (
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="Auth" component={Blank} />
        <Root.Screen name="Shop" component={Shop} />
      </Root.Navigator>
    )}
  </NavigationContainer>
);

type Routes = { routes: { name: string; params?: object; state?: Routes }[] };

/** The open screens, as `Shop(List,Item)`. */
const history = ({ routes } = navigationRef.getRootState() as Routes): string =>
  routes.map(({ name, state }) => name + (state ? `(${history(state)})` : '')).join(',');

const move = (...moves: (() => void)[]) => moves.forEach((each) => act(each));

test('moves before the container is ready are carried out when it is', () => {
  navigate('Shop');
  render(<App />);
  expect(history()).toBe('Auth,Shop(List)');
});

test('moves while a crash has taken the screens away wait for their return', () => {
  const { rerender } = render(<App />);
  rerender(<App hasCrashed />);
  move(() => navigate('Shop'));
  rerender(<App />);
  expect(history()).toBe('Auth,Shop(List)');
});

test('navigate returns to an open route, navigatePush adds one', () => {
  render(<App />);
  move(
    () => navigateAnotherStackWithParams('Shop', 'Item', { id: 1 }),
    () => navigatePush('Item', { id: 2 }),
    () => navigate('Receipt'),
  );
  expect(history()).toBe('Auth,Shop(List,Item,Item,Receipt)');
  move(() => navigate('Item', { id: 3 }));
  expect(history()).toBe('Auth,Shop(List,Item,Item)');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ id: 3 });
});

test('a screen of another stack opens with its parameters, once', () => {
  render(<App />);
  move(() => navigateAnotherStackWithParams('Shop', { screen: 'Receipt', params: { id: 4 } }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Receipt', params: { id: 4 } });
  move(
    () => navigate('Item'),
    () => navigateAnotherStackWithParams('Shop', 'Receipt', { id: 5 }),
  );
  expect(history()).toBe('Auth,Shop(List,Receipt)');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ id: 5 });
});

test('goes back by count, replaces, and resets the history that holds the route', () => {
  render(<App />);
  move(
    () => navigateAnotherStackWithParams('Shop', 'List'),
    () => navigate('Item'),
    () => navigate('Receipt'),
    () => back(2),
  );
  expect(history()).toBe('Auth,Shop(List)');
  move(() => replace('Item'));
  expect(history()).toBe('Auth,Shop(Item)');
  move(() => navigateWithoutHistory(['List', 'Receipt']));
  expect(history()).toBe('Auth,Shop(List,Receipt)');
  move(() => reset('Auth'), goBack);
  expect(history()).toBe('Auth');
});
