import { campaignCard } from '../campaignCard';
import type { Showable } from '../overview';
import { phone } from './phone';

export const qrCodeOf = (link: string): Showable => ({
  name: link,
  code: `/sandbox/qr?${new URLSearchParams({ text: link })}`,
});

/** As a phone does, hands the links of the service's own host to the app. */
export const openInApp = (link: string) => phone.send('link', link.replace(`${location.origin}/`, 'gettobrin://'));

/** For a route that no screen leads to: shows a campaign's card whose button opens it. */
export function offerRoute(route: string, button: string) {
  openInApp('gettobrin://rewards');
  phone.send('campaign', campaignCard(location.origin, route, button));
}
