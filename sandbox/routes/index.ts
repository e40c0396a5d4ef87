import type { FastifyInstance, FastifyRequest } from 'fastify';
import { checkToken } from '../auth';
import { takeDisturbance, type Disturbance } from '../disturbances';
import { honourIdempotencyKeys, isAnswered } from '../doOnce';
import type { FieldsProvider } from '../fields';
import { fromForeignStyle, inForeignStyle } from '../foreignStyle';
import { Refusal } from '../Refusal';
import type { Sandbox } from '../sandbox';
import type { SandboxState } from '../state';
import { blankOptionalFields, refuseFirstToken } from '../serviceModes';
import { accountDeletionRoutes } from './accountDeletion';
import { appInfoRoutes } from './appInfo';
import { balanceRoutes } from './balance';
import { bankRoutes } from './banks';
import { brandRoutes } from './brands';
import { couponRoutes } from './coupons';
import { giftRoutes } from './gifts';
import { charityRoutes } from './charities';
import { guideRoutes } from './guides';
import { householdRoutes } from './households';
import { invitationRoutes } from './invitations';
import { newsRoutes } from './news';
import { ownStationRoutes } from './ownStations';
import { packageRoutes } from './packages';
import { problemRoutes } from './problems';
import { profileRoutes } from './profile';
import { receiptAnalysisRoutes, receiptRoutes } from './receipts';
import type { Routes } from './Routes';
import { scanRoutes } from './scans';
import { shoppingListRoutes } from './shoppingLists';
import { signInRoutes } from './signIn';
import { binClassifierRoutes } from './stationPhotos';
import { stationRoutes } from './stations';
import { communityStatisticsRoutes, personalStatisticsRoutes } from './statistics';
import { transactionRoutes } from './transactions';
import { trophyRoutes } from './trophies';
import { verificationRoutes } from './verification';

const API: Routes[] = [
  accountDeletionRoutes,
  appInfoRoutes,
  balanceRoutes,
  bankRoutes,
  brandRoutes,
  charityRoutes,
  communityStatisticsRoutes,
  couponRoutes,
  giftRoutes,
  guideRoutes,
  householdRoutes,
  invitationRoutes,
  newsRoutes,
  ownStationRoutes,
  packageRoutes,
  problemRoutes,
  profileRoutes,
  receiptRoutes,
  scanRoutes,
  shoppingListRoutes,
  signInRoutes,
  stationRoutes,
  transactionRoutes,
  trophyRoutes,
  verificationRoutes,
];

const ANALYTICS: Routes[] = [binClassifierRoutes, personalStatisticsRoutes, receiptAnalysisRoutes];

/** Everything that the app asks of the service over REST. */
export function registerService(app: FastifyInstance, sandbox: Sandbox): void {
  for (const [prefix, features] of Object.entries({ '/api': API, '/analytics': ANALYTICS })) {
    app.register(
      async (part) => {
        disturbAnswers(part, sandbox.state);
        requireSignIn(part, sandbox.state);
        applyServiceMode(part, sandbox.state);
        honourIdempotencyKeys(part, sandbox.state, (request) =>
          takeDisturbance(sandbox.state, routeOf(request, part), 'meanwhile', (one) => breakOff(request, one)),
        );
        for (const feature of features) feature(part.withTypeProvider<FieldsProvider>(), sandbox);
      },
      { prefix },
    );
  }
}

const routeOf = ({ method, routeOptions }: FastifyRequest, { prefix }: FastifyInstance) =>
  `${method} ${routeOptions.url?.slice(prefix.length)}`;

const REFUSAL = '{"success":false}';

/** Unless it breaks silently, the client has seen the beginning of an answer, or a refusal. */
function breakOff({ raw }: FastifyRequest, { silently, status }: Disturbance) {
  const [head, length, body] = status ? [status, REFUSAL.length, REFUSAL] : ['200 OK', 2, '{'];
  raw.socket.end(silently ? '' : `HTTP/1.1 ${head}\r\ncontent-length: ${length}\r\n\r\n${body}`);
}

function disturbAnswers(part: FastifyInstance, state: SandboxState) {
  part.addHook('onSend', async (request, reply, payload) => {
    const disturbance = await takeDisturbance(state, routeOf(request, part), 'afterwards');
    if (disturbance?.status) {
      reply.code(disturbance.status);
      return REFUSAL;
    }
    if (disturbance?.drop) await new Promise(() => breakOff(request, disturbance));
    return payload;
  });

  part.addHook('onRequest', async (request, reply) => {
    const { drop, status, errorCode, error } = (await takeDisturbance(state, routeOf(request, part))) ?? {};
    if (drop) {
      reply.hijack();
      request.raw.destroy();
    } else if (status) {
      throw new Refusal(errorCode ?? 'disturbed', error ?? 'The sandbox was told to fail.', { status });
    }
  });
}

/** What the app needs to open at all stays as it is. */
const isRead = ({ method, url }: FastifyRequest) =>
  url.endsWith('/station/radius') || (method === 'GET' && !/^\/api\/(apps|tokens)\//.test(url));

function applyServiceMode(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRequest', async (request) => {
    if (request.user && refuseFirstToken(state, `${request.method} ${request.url}`, request.headers.authorization)) {
      throw new Refusal('token_expired', 'The access token is not valid.', { status: 401 });
    }
    if (state.serviceMode === 'refused' && isRead(request)) throw new Refusal('not_now', 'Not now.');
  });
  part.addHook('preValidation', async (request) => {
    if (state.serviceMode !== 'foreign') return;
    const { body, params, query } = request;
    Object.assign(request, fromForeignStyle(state, { body, params, query }));
  });
  part.addHook('preSerialization', async (request, { statusCode }, answer: Record<string, unknown>) => {
    if (statusCode >= 400) return answer;
    if (state.serviceMode === 'foreign') return inForeignStyle(state, answer);
    return state.serviceMode === 'poor' && isRead(request) ? blankOptionalFields(answer) : answer;
  });
}

function requireSignIn(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRequest', async (request) => {
    if (request.routeOptions.config.open || isAnswered(state, request)) return;
    const { status, user } = checkToken(state, request.headers.authorization);
    if (status !== 'VALID') throw new Refusal('token_expired', 'The access token is not valid.', { status: 401 });
    request.user = user;
  });
}
