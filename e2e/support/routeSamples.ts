import type { NewsItem } from '#/api/records/newsItem';
import type { RootState } from '#/app/reducers';
import type { RouteName } from '#/core/navigation/navigationService';
import * as routes from '#/core/routes';
import type { ReceiptHistoryRow } from '#/features/cashback/receiptHistory';
import type { RouteParams } from '#/navigation/RouteParams';
import { demoUser } from '#sandbox/seed/users';

type Samples = { [Name in RouteName]?: Record<string, RouteParams[Name] | undefined> };

const TABS_OF_THE_STORE = ['coupons', 'money', 'partners', 'donate', 'transfer', 'cashback', 'challenges'];

function samplesByRoute(state: RootState, origin: string): Samples {
  const img = { uri: `${origin}/pictures/receipt.png`, base64: '' };
  const { news, userReceiptsPending, userReceiptsUsed } = state.infiniteScroll.data;
  const challenge = state.challenges.challenges.find(({ showInList }) => showInList);
  const [charity] = state.charities.data ?? [];
  const [account] = state.bankAccounts.data ?? [];
  const [list] = state.shoppingList.shoppingLists;
  const [lottery] = state.lotteries.activeLottery;
  const pastLottery = state.lotteries.lotteriesHistory.find(({ id }) => id === 'lottery-winter');
  const scans = state.scanner2.recyclingBag;
  const code = '9520009900015';
  const balance = { balance_id: 1, account_id: 1 };

  /** The sample of a user who has the thing. */
  const given = <Thing, Params>(thing: Thing | null | undefined, params: (thing: Thing) => Params) =>
    thing ? params(thing) : undefined;
  const coupon = (mode: string, coupons: { id: string }[] | null) =>
    given(coupons?.[0], ({ id }) => ({ id, mode, cartInputEnabled: mode === 'receipt' }));
  const step = { challenge: given(challenge, (item) => ({ item, img })) };
  const campaign = {
    campaign: given(state.charities.charityButtonCampaign, (charityButtonCampaign) => ({ charityButtonCampaign })),
  };
  const contactDetails = {
    ...demoUser,
    displayname: demoUser.first_name,
    address: 'Leaf Lane 1',
    postalCode: '111 22',
    city: 'Greenhaven',
    country: 'Sweden',
  };

  return {
    [routes.SCANNER_RECEIPT]: { bag: given(scans[0], () => ({ scans })) },
    [routes.REPORT_PACKAGE]: { known: given(scans[0], ({ package_id }) => ({ packageId: package_id })) },
    [routes.SCANNER_NEW_PACKAGE_PHOTO]: { code: { code } },
    [routes.SCANNER_NEW_PACKAGE_FORM]: { code: { code } },
    [routes.SCANNER_NEW_PACKAGE_LAST_CHECK]: {
      code: { code, fields: { brand_name: 'Havrik', package_name: 'Oat drink' } },
    },
    [routes.SCANNER_STATION_FORM]: { photo: { img, binType: 'private', public: false } },
    [routes.DEMO_RECEIPT]: { scan: given(scans[0], (scan) => ({ items: [scan] })) },
    [routes.CHARITY_DETAILS_STATIONS]: campaign,
    [routes.CHARITY_DETAILS_DASHBOARD]: campaign,
    [routes.CHARITY_DETAILS_IMPACT]: campaign,

    [routes.DASHBOARD_INVITE_FRIENDS]: { campaign: { mode: 'campaign' } },
    [routes.NEWS_CENTER_INNER_DASHBOARD]: { news: given(news[0] as NewsItem | undefined, (item) => ({ item })) },
    [routes.SURVEY_SCREEN]: {
      survey: given(
        (news as NewsItem[]).find(({ type }) => type === 'SURVEY'),
        (item) => ({ item }),
      ),
    },
    [routes.NEWS_CENTER_INNER_DASHBOARD_VIDEO]: { file: { uri: `${origin}/pictures/news-video.mp4` } },
    [routes.YOUTUBE_VIDEO_DETAILS]: { video: { videoId: 'sandbox:glass' } },
    [routes.SHOPPING_PRODUCT_LIST]: { list: given(list, ({ _id }) => ({ _id })) },

    [routes.JOURNEY]: { levels: { activeTab: 0 }, missions: { activeTab: 1 }, streaks: { activeTab: 3 } },
    [routes.TROPHY_DETAILS]: {
      challenge: given(challenge, (item) => ({ item, isChallenge: true })),
      lottery: given(lottery, (item) => ({ item })),
    },
    [routes.CHALLENGE_IMAGE_AMOUNT_SELECT]: step,
    [routes.CHALLENGE_IMAGE_UPLOAD]: step,
    [routes.CHALLENGE_IMAGE_LAST_CHECK]: step,
    [routes.CHALLENGE_IMAGE_BASE_SUCCESS]: step,
    [routes.SHIPPING]: { prize: given(pastLottery, (lottery) => ({ lottery })) },
    [routes.SHIPPING_CONFIRM]: { prize: given(pastLottery, (lottery) => ({ lottery, contactDetails })) },

    [routes.BALANCE_MAIN]: Object.fromEntries(TABS_OF_THE_STORE.map((tab) => [tab, { setActiveTab: tab }])),
    [routes.BALANCE_TRANSACTION_RECEIPT]: {
      donation: given(charity, (organizationData) => ({
        organizationData,
        transactionData: { source: balance, target: balance, value: { type: 'donations', cash: 20, points: 0 } },
      })),
    },
    [routes.WEB_VIEW_BALANCE]: { page: { url: `${origin}/page/terms.html`, title: 'Tobrin' } },
    [routes.ORGANIZATION_SCREEN]: { charity: given(charity, (data) => ({ data })) },
    [routes.REDEEM_MONEY_FORM]: { account: given(account, (target) => ({ target })) },
    [routes.VOUCHERS_LIST]: { all: given(state.vouchers.data, (vouchers) => ({ vouchers })) },
    [routes.VOUCHER]: {
      coupon: coupon('voucher', state.vouchers.data),
      money: coupon('moneyVoucher', state.moneyVouchers.data),
      cashback: coupon('receipt', state.receipts.data),
    },
    [routes.REDEEMED_VOUCHER]: { taken: given(state.redeems.data?.[0], ({ id }) => ({ id })) },
    [routes.RECEIPT_FORM_EDIT]: {
      pending: given(userReceiptsPending[0] as ReceiptHistoryRow | undefined, (receiptData) => ({ receiptData })),
    },
    [routes.RECEIPT_FORM_VIEW]: {
      used: given(userReceiptsUsed[0] as ReceiptHistoryRow | undefined, (receiptData) => ({ receiptData })),
    },
    [routes.RECEIPT_PREVIEW]: { photo: { img } },
    [routes.RECEIPT_FORM_SUBMITTED]: { sums: { cash: 12.5, points: 20 } },
  };
}

/** Named sets of parameters that a route's openers give it, made of what the app has fetched by now. */
export const routeSamples = (route: string, state: RootState, origin: string) =>
  Object.entries(samplesByRoute(state, origin)[route as RouteName] ?? {}).filter(([, params]) => params);
