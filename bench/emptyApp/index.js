import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

/** The least that the app's tools can make. */
registerRootComponent(() => createElement(Text, { testID: 'first-screen' }, 'Hello'));
