import { autoLoginWatchers } from './autoLoginWorkflows';
import { loginWatchers } from './loginWorkflows';
import { logoutWatchers } from './logoutWorkflows';
import { socialLoginWatchers } from './socialLoginWorkflows';
import { socialTokenWatchers } from './socialTokenWorkflows';

export const signInWatchers = () => [
  ...loginWatchers(),
  ...logoutWatchers(),
  ...autoLoginWatchers(),
  ...socialTokenWatchers(),
  ...socialLoginWatchers(),
];
