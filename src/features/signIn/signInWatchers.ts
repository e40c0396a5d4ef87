import { autoLoginWatchers } from './autoLoginWorkflows';
import { loginWatchers } from './loginWorkflows';
import { logoutWatchers } from './logoutWorkflows';

export const signInWatchers = () => [...loginWatchers(), ...logoutWatchers(), ...autoLoginWatchers()];
