import { encode } from '#/core/money/transactionToken';
import type { ResponseNormalizer } from '../rest/Api';
import { normalizeBalance } from './balance';
import { normalizeBankAccounts } from './bank';
import { normalizeBillectaAccounts, normalizeBillectaInit } from './billecta';
import { normalizeBrands } from './brand';
import { normalizeFAQ } from './faq';
import { normalizeGuide } from './guide';
import { normalizeHelpcenterSwiperData } from './helpSlide';
import { normalizeHistory } from './historyEntry';
import { normalizeHouseholdAccounts } from './household';
import { normalizeNotification } from './newsItem';
import { normalizeNextPossibleRedeems } from './nextPossibleRedeem';
import { normalizePackageMaterials } from './packageCatalog';
import { normalizeRedeem } from './redeem';
import { normalizeStations } from './station';
import { normalizeRegisterStationInfoScreens } from './stationInfoScreen';
import { normalizeStationTypesInit } from './stationType';
import { normalizeTransaction } from './transaction';
import { normalizeUser } from './user';
import { normalizeVouchers } from './voucher';

const serverDateTime = '2024-05-10T12:00:00.000Z';
const timestamp = { createdAt: '2024-05-01T08:00:00.000Z', updatedAt: '2024-05-02T08:00:00.000Z' };
const meta = { owner: '1001', timestamp };
const page = { total: 40, pages: 2 };

/** This device's clock is ten seconds ahead of the server's. */
beforeEach(() => void jest.useFakeTimers({ now: new Date('2024-05-10T12:00:10.000Z') }));
afterEach(() => void jest.useRealTimers());

type Case = { normalize: ResponseNormalizer; answer: object; data?: Record<string, unknown>; expected: object };

const cases: Record<string, Case> = {
  'the user': {
    normalize: normalizeUser,
    answer: {
      serverDateTime,
      result: {
        id: 1001,
        email: 'demo@example.com',
        fullname: 'Demo Recycler',
        email_verify_in_progress: false,
        email_verified: true,
        phone_verified: true,
        // Still the day before, nearly everywhere.
        date_of_birth: '1990-05-17T00:00:00.000+14:00',
        img: null,
        preferences: { enable_push: true, preferred_station: '', hideGetStarted: false, other: 1 },
        push_notification_token: 'device',
        app_data: { date_approve_term_of_user: 'May', date_approve_privacy_policy: 'June', country: 'SE' },
        registration: false,
        invite_code: 'BAG1001',
      },
    },
    expected: {
      result: {
        id: 1001,
        email: 'demo@example.com',
        fullname: 'Demo Recycler',
        emailVerifyInProgress: false,
        emailVerified: true,
        phoneVerified: true,
        dateOfBirth: '05-17-1990',
        date_of_birth: new Date('1990-05-17T00:00:00.000+14:00'),
        img: { key: '', source: '', error: '', inProgress: false },
        preferences: {
          enabledPushNotifications: true,
          enabledEmailNotifications: false,
          preferred_station: null,
          hideGetStarted: null,
        },
        pushNotificationsToken: 'device',
        dateAcceptTermsOfUse: 'May',
        dateAcceptPrivacyPolicy: 'June',
        appCountry: 'SE',
        serverDateTimeOffset: 10000,
        socialWasRegistered: false,
        invite_code: 'BAG1001',
      },
    },
  },

  'the balance, where the named fields win': {
    normalize: normalizeBalance,
    answer: {
      bonuses: { countLeft: 3, allowDateScan: '2024-05-11', other: 1 },
      result: encode(
        {
          pk_balance_id: 501001,
          pk_accounts_id: 1001,
          timestamp_created: timestamp.createdAt,
          timestamp_modified: timestamp.updatedAt,
          transferred_cash: 1,
          transferred_coins: 2,
          donated_coins: 3,
          private_stations: 4,
          public_stations: 5,
          pending_co2: 6,
          pending_cash: 7,
          pendingCash: 'loses',
          pending_points: 8,
          pending_connected_points: 9,
          treasure: 1,
          pending_treasure: 3,
          referral: 10,
          money_voucher_exchange_limit: 11,
          xp: 12,
          currency: 'SEK',
          cash: 100,
          points: 250,
          scans: null,
        },
        'any key',
      ),
    },
    expected: {
      bonuses: { countLeft: 3, allowDateScan: '2024-05-11', other: 1 },
      result: {
        balanceId: 501001,
        accountId: 1001,
        timestampCreated: new Date(timestamp.createdAt),
        timestampModified: new Date(timestamp.updatedAt),
        transferredCash: 1,
        transferredCoins: 2,
        donatedPoints: 3,
        privateStations: 4,
        publicStations: 5,
        pendingCO2: 6,
        pendingCash: 7,
        pendingPoints: 8,
        treasure: 1,
        pendingTreasure: 1,
        referral: 10,
        moneyVouchersAvailableLimit: 11,
        currentUserXp: 12,
        bonuses: { countLeft: 3, allowDateScan: '2024-05-11' },
        cash: 100,
        points: 250,
      },
    },
  },

  'a transaction': {
    normalize: normalizeTransaction,
    answer: { result: encode({ status: 'SUCCESS', value: { cash: -20 } }, 'any key') },
    expected: { result: { status: 'SUCCESS', value: { cash: -20 } } },
  },

  'bank accounts': {
    normalize: normalizeBankAccounts,
    answer: { meta: page, results: [{ id: 1, name: 'Savings', type: 'trustly' }] },
    expected: { meta: page, result: [{ id: 1, name: 'Savings', type: 'trustly' }] },
  },

  'accounts at Billecta': {
    normalize: normalizeBillectaAccounts,
    answer: {
      result: {
        PublicId: 'p1',
        Bank: 'SHB',
        SSN: '19900517',
        Status: 'Success',
        status: 'loses',
        AccountNumbers: [
          {
            Number: '6000-1',
            ClearingNo: '6000',
            AccountNo: '1',
            Name: 'Savings',
            Type: 'Private',
            Balance: { CurrencyCode: 'SEK', Value: 100, ValueForView: 1 },
            Iban: 'SE1',
            HolderName: 'Demo',
            Other: 1,
          },
        ],
      },
    },
    expected: {
      result: {
        publicId: 'p1',
        bank: 'SHB',
        ssn: '19900517',
        status: 'Success',
        data: [
          {
            number: '6000-1',
            clearing: '6000',
            account: '1',
            name: 'Savings',
            type: 'Private',
            balance: { currencyCode: 'SEK', value: 100, valueForView: 1 },
            iban: 'SE1',
            holderName: 'Demo',
          },
        ],
      },
    },
  },

  'a new link to Billecta': {
    normalize: normalizeBillectaInit,
    answer: { result: { PublicId: 'p1', Link: 'https://bank' } },
    expected: { result: { publicId: 'p1', Link: 'https://bank' } },
  },

  'the history without mere changes of a limit': {
    normalize: normalizeHistory,
    answer: {
      meta: page,
      serverDateTime,
      results: [
        { id: '1', type: 'system', cash: 0, points: 0, money_voucher_exchange_limit: 5 },
        { id: '2', type: 'system', cash: 0, points: 0 },
        { id: '3', type: 'system', cash: 0, points: 0, money_voucher_exchange_limit: 0 },
        { id: '4', type: 'system', cash: 5, points: 0, money_voucher_exchange_limit: 5 },
        { id: '5', type: 'scans', cash: 0, points: 0, co2: 12 },
        // Of a null, the name is left.
        { id: '6', type: 'scans', scan_code: undefined },
      ],
    },
    expected: {
      meta: page,
      serverDateTime,
      result: [
        { id: '3', type: 'system', cash: 0, points: 0, money_voucher_exchange_limit: 0 },
        { id: '4', type: 'system', cash: 5, points: 0, money_voucher_exchange_limit: 5 },
        { id: '5', type: 'scans', cash: 0, points: 0, co2: 12 },
        { id: '6', type: 'scans', scan_code: null },
      ].map((entry) => ({ ...entry, rewards_details: [] })),
    },
  },

  'households, which stay under "results"': {
    normalize: normalizeHouseholdAccounts,
    answer: {
      results: [
        { _id: 'h1', data: { type: 'HOUSEHOLD', name: 'Home' } },
        { _id: 'h2', data: { type: 'PRIVATE', name: 'Mine' } },
      ],
    },
    expected: { results: [{ _id: 'h1', data: { type: 'HOUSEHOLD', name: 'Home', members: [] } }] },
  },

  'a station with nothing but what the app knows': {
    normalize: normalizeStations,
    answer: {
      meta: page,
      result: { stations: [] },
      stations: [
        {
          _id: 's1',
          meta,
          data: {
            name: 'Kungsgatan recycling',
            address: 'Kungsgatan 8, Stockholm',
            location: { type: 'Point', coordinates: [18.06, 59.34] },
            picture: { source: '/s1.png', key: 's1' },
            public: true,
            point_type: 'STATION',
            status: 'APPROVED',
            type_id: ['glass'],
            type_of_house: '-',
            kind_of_recycling: 'recycling_station',
            location_regarding_house: 'outside_the_house',
            distance_from_house: '0-25',
            scan_distance: 100,
            ignore_conditions: false,
            statistics: { co2: 5200, recycled_packages: 310 },
            source: 'OPENSTREET',
            registerStationInfo_id: 'recycling_station',
            description: 'dropped',
          },
        },
      ],
    },
    expected: {
      meta: page,
      result: [
        {
          id: 's1',
          owner: '1001',
          name: 'Kungsgatan recycling',
          address: 'Kungsgatan 8, Stockholm',
          latitude: 59.34,
          longitude: 18.06,
          image: '/s1.png',
          isPublic: true,
          pointType: 'STATION',
          status: 'APPROVED',
          type_id: ['glass'],
          type_of_house: '-',
          kind_of_recycling: 'recycling_station',
          location_regarding_house: 'outside_the_house',
          distance_from_house: '0-25',
          scanDistance: 100,
          ignoreConditions: false,
          statistics: { co2: 5200, recyclers: 0, recycledPackages: 310 },
          source: 'OPENSTREET',
          registerStationInfo_id: 'recycling_station',
          type: 'Feature',
          geometry: { type: 'Point', coordinates: [18.06, 59.34] },
          properties: { cluster: false },
        },
      ],
    },
  },

  'stations, but for one without a place': {
    normalize: normalizeStations,
    answer: { stations: [{ _id: 's1', meta, data: { name: 'Nowhere' } }] },
    expected: { result: [] },
  },

  'station types': {
    normalize: normalizeStationTypesInit,
    answer: { meta: page, results: [{ _id: 'glass', data: { name: 'Glass', import_name: 'glass' } }] },
    expected: {
      meta: page,
      result: [{ id: 'glass', name: 'Glass', import_name: 'glass', supported_station_information: [] }],
    },
  },

  'information on station reviews': {
    normalize: normalizeRegisterStationInfoScreens,
    answer: {
      results: [
        { data: { type: 'approve', title: 'Old' } },
        { data: { type: 'approve', title: 'Good', description: 'Bins in sight', stationExamples: [], order: 1 } },
      ],
    },
    expected: { result: { approve: { title: 'Good', description: 'Bins in sight', content: [] } } },
  },

  'package materials': {
    normalize: normalizePackageMaterials,
    answer: { meta: page, results: [{ _id: 'm1', data: { name: 'Glass', user_selectable: true } }, null] },
    expected: { meta: page, result: [{ id: 'm1', name: 'Glass', user_selectable: true }, {}] },
  },

  'vouchers in their order': {
    normalize: normalizeVouchers,
    answer: {
      meta: page,
      results: [
        {
          _id: 'v2',
          meta,
          data: {
            order: 2,
            title: 'Free bread',
            brand_id: 'havrik',
            image_main: { source: '/v2.png' },
            product_image_1: { source: '/1.png' },
            product_image_2: { source: '/2.png' },
            coupon_method: 'receipt',
            coupon_id: 7,
            user_limit: 3,
            user_redeem_interval: 1,
            user_limit_per_interval: 2,
            redeem_start_date: '2024-05-01T00:00:00.000Z',
            redeem_end_date: '2024-06-01T00:00:00.000Z',
            show_barcode: true,
            show_space_between_symbols: false,
            show_share: true,
            url_title: 'Shops',
            text_after_redeem: 'Enjoy',
            notification_info: { value: 'New' },
            coupon_url_button_title: 'Open',
            coupon_url: 'https://shop',
            accessAndCampaign: [{ data: { type: 'age_gte', extra: { age: 18 } } }, null],
            createdAt: 'wins',
          },
        },
        { _id: 'v1', meta, data: { order: 1, title: 'Free milk' } },
      ],
    },
    expected: {
      meta: page,
      result: [
        {
          id: 'v1',
          accessAndCampaign: [],
          stores: [],
          rules: [],
          order: 1,
          title: 'Free milk',
          redeemStartDate: expect.any(Date),
          redeemEndDate: expect.any(Date),
          ...timestamp,
        },
        {
          id: 'v2',
          stores: [],
          rules: [],
          order: 2,
          title: 'Free bread',
          brand_id: 'havrik',
          imageMain: { source: '/v2.png' },
          productImage1: { source: '/1.png' },
          productImage2: { source: '/2.png' },
          couponMethod: 'receipt',
          couponId: 7,
          userLimit: 3,
          userRedeemInterval: 1,
          userLimitPerInterval: 2,
          redeemStartDate: new Date('2024-05-01T00:00:00.000Z'),
          redeemEndDate: new Date('2024-06-01T00:00:00.000Z'),
          showBarcode: true,
          showSpaceBetweenSymbols: false,
          showShare: true,
          urlTitle: 'Shops',
          textAfterRedeem: 'Enjoy',
          notificationInfo: 'New',
          couponButtonTitle: 'Open',
          couponButtonUrl: 'https://shop',
          accessAndCampaign: [{ type: 'age_gte', extra: { age: 18 } }],
          createdAt: 'wins',
          updatedAt: timestamp.updatedAt,
        },
      ],
    },
  },

  'a redeemed coupon, with its dates on this clock': {
    normalize: normalizeRedeem,
    data: { id: 'v2', couponMethod: 'money' },
    answer: {
      serverDateTime,
      result: {
        _id: 'r1',
        meta,
        data: {
          used: false,
          share: true,
          voucher_type_id: 'v2',
          redeem_date: serverDateTime,
          coupon: {
            couponCode: 'outer',
            data: {
              interleavedCode: '0101',
              couponCode: 'inner',
              code_identifier: 'ean',
              name: 'Free bread',
              value: '10',
              htmlLink: 'https://coupon',
              imageUrl: '/coupon.png',
              validFrom: '',
              valid_from: '2024-05-10T00:00:00.000Z',
              valid_to: '2024-05-31',
              internalValue: '9',
              other: 1,
            },
          },
        },
      },
    },
    expected: {
      serverDateTime,
      result: {
        id: 'r1',
        used: false,
        share: true,
        voucherId: 'v2',
        couponMethod: 'money',
        redeemDate: new Date('2024-05-10T12:00:10.000Z'),
        createdAt: new Date('2024-05-01T08:00:10.000Z'),
        updatedAt: new Date('2024-05-02T08:00:10.000Z'),
        interleavedCode: '0101',
        couponCode: 'inner',
        codeIdentifier: 'ean',
        name: 'Free bread',
        value: '10',
        htmlLink: 'https://coupon',
        imageUrl: '/coupon.png',
        validFrom: new Date('2024-05-10T00:00:10.000Z'),
        validTo: new Date('2024-05-31T23:59:59.999'),
        internalValue: '9',
      },
    },
  },

  'when coupons can be taken again': {
    normalize: normalizeNextPossibleRedeems,
    answer: {
      results: [
        { id: 'v1', date: '2024-01-01', tags: {} },
        {
          id: 'v1',
          date: null,
          redeemsLeft: 0,
          status: 'DONE',
          sold_out: true,
          tags: { few_left: false, expires_soon: true },
        },
      ],
    },
    expected: {
      result: {
        v1: { date: null, redeemsLeft: 0, status: 'DONE', soldOut: true, fewLeft: false, expiresSoon: true },
      },
    },
  },

  'a brand': {
    normalize: normalizeBrands,
    answer: {
      results: [
        {
          _id: 'havrik',
          meta,
          data: {
            name: 'Havrik',
            showOnPartner: true,
            accessAndCampaign: [{ data: { type: 'access' } }],
            how_it_works: { package_name: 'Bottle' },
            packageInstructions: [
              { id: 'i1', local: { en: 'Old' } },
              { id: 'i1', local: { en: 'Rinse it' } },
            ],
            package_types: [
              {
                _id: 't1',
                meta: { createdAt: 'May', name: 'loses' },
                data: { price: 2, name: 'loses' },
                name: 'Bottle',
              },
            ],
          },
        },
      ],
    },
    expected: {
      result: [
        {
          id: 'havrik',
          name: 'Havrik',
          showOnPartner: true,
          accessAndCampaign: [{ type: 'access' }],
          howItWorks: { package_name: 'Bottle' },
          packageInstructions: { i1: { en: 'Rinse it' } },
          packageTypes: [{ id: 't1', createdAt: 'May', price: 2, name: 'Bottle' }],
        },
      ],
    },
  },

  'questions by category': {
    normalize: normalizeFAQ,
    answer: {
      results: [
        question('q1', 2, { _id: 'c2', data: { name: 'Bag', order: 2, count_show: 3 } }),
        question('q2', 1, { _id: 'c2', data: { name: 'ignored', order: 0 } }, true),
        question('q3', 1, { _id: 'c1', data: { name: 'Coins', order: 1 } }),
        question('q4', 1, { _id: 'c3' }, true),
      ],
    },
    expected: {
      result: {
        categories: [
          { categoryId: 'c1', name: 'Coins', order: 1, items: [faqItem('q3', 1)] },
          { categoryId: 'c2', name: 'Bag', order: 2, countShow: 3, items: [faqItem('q2', 1, true), faqItem('q1', 2)] },
        ],
        topQuestions: [faqItem('q2', 1, true)],
      },
    },
  },

  'help slides in their order': {
    normalize: normalizeHelpcenterSwiperData,
    answer: {
      results: [
        { _id: 'h2', data: { title: 'Sort', order: 2 } },
        { _id: 'h1', data: { title: 'Scan', order: 1, colorTitle: 'white', colorBg: 'green', link: 'scan' } },
      ],
    },
    expected: {
      result: [
        { id: 'h1', title: 'Scan', order: 1, colorTitle: 'white', colorBackground: 'green', link: 'scan' },
        { id: 'h2', title: 'Sort', order: 2 },
      ],
    },
  },

  'a guide': {
    normalize: normalizeGuide,
    answer: { results: [{ _id: 'g1', data: { name: 'Scan', order: 1, image: '/g1.png', article_id: 5009 } }] },
    expected: {
      result: [{ id: 'g1', name: 'Scan', order: 1, image: '/g1.png', articleId: 5009, accessAndCampaign: [] }],
    },
  },

  'a news item': {
    normalize: normalizeNotification,
    answer: {
      meta: page,
      result: {
        _id: 'n1',
        data: {
          active: true,
          type: 'SURVEY',
          title: 'Tell us',
          description: '<p>More</p>',
          short_description: 'Three questions',
          image_background: { source: '/b.png' },
          image_logo: { source: '/l.png' },
          show_inner_logo: true,
          show_share_button: false,
          company_id: { data: { name: 'Havrik' } },
          brand_id: 'havrik',
          date_publish: serverDateTime,
          survey: [{ id: 'q1', type: 'INPUT', question: 'Why?' }],
          deep_link: 'news',
          video: { type: 'youtube', video_id: 'y1' },
          web_button_label: 'Open',
          web_button_type: 'external_web',
          web_link_for_button: 'https://news',
          other: 1,
        },
      },
    },
    expected: {
      result: {
        id: 'n1',
        active: true,
        type: 'SURVEY',
        title: 'Tell us',
        description: '<p>More</p>',
        shortDescription: 'Three questions',
        imageBackground: { source: '/b.png' },
        imageLogo: { source: '/l.png' },
        showInnerLogo: true,
        showShareButton: false,
        companyId: { data: { name: 'Havrik' } },
        brandId: 'havrik',
        datePublish: serverDateTime,
        survey: [{ id: 'q1', type: 'INPUT', question: 'Why?', options: [] }],
        deepLink: 'news',
        video: { type: 'youtube', video_id: 'y1' },
        webButton: { label: 'Open', type: 'external_web', link: 'https://news' },
      },
    },
  },
};

function question(_id: string, order: number, faq_category: object, top_question?: boolean) {
  return { _id, data: { title: 'How?', description: 'So.', order, top_question, faq_category } };
}

function faqItem(id: string, order: number, isTopQuestion?: boolean) {
  return { id, title: 'How?', description: 'So.', order, isTopQuestion };
}

test.each(Object.entries(cases))('%s', (_name, { normalize, answer, data = {}, expected }) => {
  expect(normalize({ success: true, ...answer }, 'SE', data)).toEqual({ success: true, ...expected });
});

test.each([
  ['the end of a day', new Date('2024-05-31T23:59:59'), 0],
  ['a quarter past twelve', new Date('2024-05-10T12:15:00'), 10],
])('a coupon that holds until %s does so on this clock, too', (_case, validTo, secondsLater) => {
  const result = {
    _id: 'r1',
    meta,
    data: { voucher_type_id: 'v2', redeem_date: serverDateTime, coupon: { validTo: validTo.toISOString() } },
  };
  const { result: redeem } = normalizeRedeem({ success: true, serverDateTime, result } as never, 'SE', {});
  expect(redeem.validTo).toEqual(new Date(validTo.getTime() + secondsLater * 1000));
});
