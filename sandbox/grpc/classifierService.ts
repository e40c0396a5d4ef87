import { Code, ConnectError, type ServiceImpl } from '@connectrpc/connect';
import { newId } from '../newId';
import type { MLMixerService } from '../proto/tobrin/mlmixer/v1/mlmixer_pb';
import { readCodes } from '../readCodes';
import type { Sandbox } from '../sandbox';
import { sign } from '../signedText';

const DATA_URL = 'data:image/jpeg;base64,';

/** No trained eye: it knows the packages in a photo by the codes that can be read there. */
export const classifierService = ({ state }: Sandbox): ServiceImpl<typeof MLMixerService> => ({
  async predict({ input }, { responseHeader }) {
    if (!input.value?.startsWith(DATA_URL)) {
      throw new ConnectError('The photo has to be the data URL of a JPEG', Code.InvalidArgument);
    }
    const bytes = Buffer.from(input.value.slice(DATA_URL.length), 'base64');
    const id = newId();
    state.pictures.set(id, { type: 'image/jpeg', bytes });

    const codes = await readCodes(bytes);
    if (!codes.length) throw new ConnectError(`There is no known item in pictures/${id}`, Code.NotFound);

    responseHeader.set('x-object-result', sign({ codes }));
    return {
      status: `pictures/${id}`,
      results: codes.map((code) => {
        const product = state.packages.find((one) => one.code === code);
        return {
          objectType: { value: 'package' },
          materialType: { value: product?.material ?? 'unknown' },
          product: { value: code },
          brand: { value: product?.brand ?? '' },
        };
      }),
    };
  },
});
