import { photographedCodes } from '../challenges';
import { fields } from '../fields';
import { packagesOf } from '../households';
import { addToBag, dropOff, lookUp, removeFromBag } from '../recycling';
import { Refusal } from '../Refusal';
import type { Scan } from '../scan';
import { dropOffDocuments, scanDocument } from '../scanDocuments';
import { challengeOfCode } from '../seed/challenges';
import { readSigned } from '../signedText';
import type { Routes } from './Routes';

/** A place as the app sends it, with numbers or their texts. */
type Place = { coords?: { lat?: unknown; lng?: unknown } };

const pointOf = ({ coords }: Place = {}): Scan['location'] => ({
  type: 'Point',
  coordinates: [Number(coords?.lng) || 0, Number(coords?.lat) || 0],
});

/** A photo is scanned with what the classifier saw in it, which names the product. */
const codeOf = ({ code }: { code?: unknown }): string =>
  typeof code === 'string' ? code : String((code as { product?: { value?: unknown } } | undefined)?.product?.value);

const isRepeatedIn = (codes: string[]) => (code: string) => codes.indexOf(code) !== codes.lastIndexOf(code);

/** Whether no code is there more often than it was seen. */
const areAmong = (seen: unknown[], codes: string[]) => {
  const timesIn = (all: unknown[], code: string) => all.filter((one) => one === code).length;
  return codes.every((code) => timesIn(codes, code) <= timesIn(seen, code));
};

export const scanRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  const single = fields({ code: 'text', code_type: 'text', location: 'record?' });
  app.post('/scans/pre', { schema: { body: single } }, ({ user, body: { code, code_type, location } }) => {
    const [scan] = addToBag(sandbox, user, [{ code, codeType: code_type, location: pointOf(location) }]);
    return { result: scanDocument(scan!) };
  });

  const several = fields({ items: 'records', type: 'text?', token: 'text?', groupId: 'text?', location: 'record?' });
  app.post('/scans/multi_pre', { schema: { body: several } }, ({ user, body }) => {
    const { type, token = '', groupId } = body;
    const items = body.items.map((item) => ({
      code: codeOf(item),
      codeType: String(item.code_type ?? ''),
      groupId: groupId || undefined,
      location: pointOf(body.location),
    }));
    const challenge = challengeOfCode(items[0]?.code);
    if (challenge) {
      return {
        results: [
          {
            _id: challenge.id,
            challenge_id: challenge.id,
            is_connect_to_challenge: true,
            action_status: 'TRIGGER_CHALLENGE',
          },
        ],
      };
    }
    const codes = items.map(({ code }) => code);
    if (type === 'ml_recognition') {
      const seen = readSigned(token)?.codes;
      if (!Array.isArray(seen)) {
        throw new Refusal('scan_jwt_token_is_not_valid', 'The photo was not classified here.');
      }
      if (!areAmong(seen, codes)) {
        throw new Refusal('scan_code_no_exist_in_jwt', 'The classifier saw something else.');
      }
      if (items.some(({ code }) => !state.packages.some((product) => product.code === code))) {
        throw new Refusal('code_not_found', 'The service does not know this product.', { status: 404 });
      }
    } else if (!areAmong(photographedCodes(state, user.id), codes.filter(isRepeatedIn(codes)))) {
      throw new Refusal('invalid_request', 'Only a photo shows several equal packages.');
    }
    return { results: addToBag(sandbox, user, items).map(scanDocument) };
  });

  app.get('/scans/pre', ({ user }) => {
    const bag = packagesOf(state, user).reverse();
    return { results: bag.map(scanDocument), meta: { total: bag.length } };
  });

  app.delete('/scans/pre/:id', { schema: { params: fields({ id: 'text' }) } }, ({ user, params }) => {
    removeFromBag(sandbox, user, params.id);
    return { result: { _id: params.id } };
  });

  const code = fields({ code: 'text', code_type: 'text' });
  app.get('/scans/info', { schema: { querystring: code } }, ({ user, query }) => ({
    result: scanDocument(lookUp(state, user, { code: query.code, codeType: query.code_type })),
  }));

  const recycle = {
    schema: { body: fields({ scanIds: 'texts', stationId: 'text' }) },
    config: { unused: ['location'] },
  };
  app.post('/scans/recycle', recycle, ({ user, body: { scanIds, stationId } }) => ({
    results: dropOffDocuments(dropOff(sandbox, user, scanIds, stationId)),
  }));
};
