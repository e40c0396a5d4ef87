import { settings } from '#/core/config/settings';
import { pick } from '../pick';
import { fetchJson } from './fetchJson';

type IpRecord = Record<'city' | 'country' | 'country_code' | 'ip' | 'post_code', string>;

/** Empty when the lookup failed. */
export type IpInfo = Partial<IpRecord>;

const ANSWER_WAIT = 5000;

export const IpInfoService = {
  /** What is publicly known about the phone's address in the internet. */
  async getInfoByIP(): Promise<IpInfo> {
    try {
      const { ip } = (await fetchJson(`${settings.ipInfoUrl}/me.json`, ANSWER_WAIT)) as { ip: IpRecord };
      return pick(ip, 'city', 'country', 'country_code', 'ip', 'post_code');
    } catch {
      return {};
    }
  },
};
