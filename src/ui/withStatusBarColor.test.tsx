import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { back, navigateByName, navigationRef } from '#/core/navigation/navigationService';
import { shownStatusBar } from '#/platform/statusBar';
import { paintStatusBar, STATUS_BAR_CONFIGS, withStatusBarColor } from './withStatusBarColor';

const { Navigator, Screen } = createStackNavigator();
const Plain = () => null;
const Coloured = withStatusBarColor(Plain);
const Own = withStatusBarColor(function PaintsItself() {
  useEffect(() => paintStatusBar(STATUS_BAR_CONFIGS.GREEN));
  return null;
});

const { GREEN_DARK, WHITE } = STATUS_BAR_CONFIGS;

test('the status bar follows the screen in view', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator>
        <Screen name="Home" component={Coloured} initialParams={{ statusBarConfig: GREEN_DARK }} />
        <Screen name="News" component={Coloured} initialParams={{ statusBarConfig: WHITE }} />
        <Screen name="Plain" component={Plain} initialParams={{ statusBarConfig: WHITE }} />
        <Screen name="Own" component={Own} initialParams={{ statusBarConfig: WHITE }} />
        <Screen name="Colourless" component={Coloured} />
        <Screen name="Blue" component={Coloured} initialParams={{ statusBarConfig: { backgroundColor: 'blue' } }} />
      </Navigator>
    </NavigationContainer>,
  );
  const after = (move: () => void) => {
    act(move);
    return { ...shownStatusBar };
  };
  const green = { background: GREEN_DARK.backgroundColor, icons: 'light-content' };
  const white = { background: WHITE.backgroundColor, icons: 'dark-content' };

  expect(shownStatusBar).toEqual(green);
  expect(after(() => navigateByName('News'))).toEqual(white);
  expect(after(() => back())).toEqual(green);
  expect(after(() => navigateByName('Plain'))).toEqual({ background: 'default', icons: 'light-content' });
  expect(after(() => navigateByName('News'))).toEqual(white);
  expect(after(() => navigateByName('Own')).background).toBe(STATUS_BAR_CONFIGS.GREEN.backgroundColor);
  expect(after(() => navigateByName('News'))).toEqual(white);
  expect(after(() => navigateByName('Colourless'))).toEqual({ background: 'default', icons: 'dark-content' });
  expect(after(() => navigateByName('Blue'))).toEqual({ background: 'blue', icons: 'light-content' });

  const blue = { ...shownStatusBar };
  expect(after(() => navigationRef.setParams({ statusBarConfig: WHITE }))).toEqual(blue);
});
