import type { ServiceImpl } from '@connectrpc/connect';
import { checkToken } from '../auth';
import type { Auth } from '../proto/tobrin/auth/v1/auth_pb';
import type { Sandbox } from '../sandbox';
import { tokenOf } from './interceptors';

export const authService = ({ state }: Sandbox): ServiceImpl<typeof Auth> => ({
  checkToken: (_request, { requestHeader }) => ({ status: checkToken(state, tokenOf(requestHeader)).status }),
});
