import type { FastifyInstance } from 'fastify';
import { fields } from '../fields';
import type { Sandbox } from '../sandbox';

const ARGUMENTS = {
  reset: null,
  disturb: fields({
    on: 'text?',
    times: 'number?',
    delay: 'number?',
    status: 'number?',
    errorCode: 'text?',
    error: 'text?',
    drop: 'flag?',
    afterwards: 'flag?',
  }),
  endDisturbances: null,
  setServiceMode: fields({ mode: 'text' }),
  setTokenLife: { type: 'number' },
  expireTokens: null,
  refuseTokens: null,
  expireCodes: null,
  openStations: fields({ lat: 'number', lng: 'number' }),
  push: fields({ title: 'text', text: 'text', link: 'text?' }),
  expireInvitations: null,
  setClassifier: fields({ mode: 'text' }),
  reviewStation: fields({ id: 'text', isApproved: 'flag' }),
  setReceiptReader: fields({ mode: 'text' }),
  reviewReceipt: fields({ id: 'text', photoFault: 'text?', refusedClaim: 'text?' }),
  publishNews: null,
  fillBag: fields({ email: 'text' }),
  reviewPhotos: fields({ isApproved: 'flag' }),
  drawLottery: fields({ id: 'text', stage: 'text' }),
  passDay: null,
  completeMissionsByOtherAccount: null,
  dropStreams: null,
} satisfies Record<keyof Sandbox['steer'], object | null>;

/** `POST /sandbox/<name>` calls the steering function of that name, with the JSON body as its argument. */
export function registerSteering(app: FastifyInstance, { steer }: Sandbox): void {
  for (const [name, body] of Object.entries(ARGUMENTS)) {
    app.post(`/sandbox/${name}`, { schema: body ? { body } : {} }, (request) => {
      steer[name as keyof typeof ARGUMENTS](request.body as never);
      return {};
    });
  }
}
