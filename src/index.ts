import { registerRootComponent } from 'expo';
// A push may wake the app for a task that this module defines; other imports run only when they are first used.
import '#/platform/phoneNotifications';
import { onceUnlocked } from '#/platform/onceUnlocked';
import { RootComponent } from './app/RootComponent';

registerRootComponent(onceUnlocked(() => RootComponent));
