import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Store } from '@reduxjs/toolkit';
import type { ReactElement } from 'react';
import { renderIn } from './renderIn';

const { Navigator, Screen } = createStackNavigator();

/** Shows a screen as the only one of a stack, which brings a safe area without insets. */
export const renderScreen = (store: Store, content: ReactElement) =>
  renderIn(
    store,
    <NavigationContainer>
      <Navigator>
        <Screen name="Screen">{() => content}</Screen>
      </Navigator>
    </NavigationContainer>,
  );
