type Question = { id: string; type: string; question: string; options: { title: string; value: string | number }[] };

export type News = {
  _id: string;
  /** The service reads these three fields, and passes the others on. */
  data: { title: string; date_publish: string; survey?: Question[]; [field: string]: unknown };
};

const HOUR = 60 * 60 * 1000;
const picture = (name: string) => ({ source: `/pictures/${name}.png` });

export const newsItem = (_id: string, hoursAgo: number, data: Partial<News['data']> & { title: string }): News => ({
  _id,
  data: {
    active: true,
    type: 'GENERAL',
    date_publish: new Date(Date.now() - hoursAgo * HOUR).toISOString(),
    image_logo: picture('type-paper'),
    ...data,
  },
});

const TIPS = [
  ['Fold your cartons', 'Three flat ones take the room of one.', 'paper'],
  ['Lids off the jars', 'They go with metal or plastic.', 'glass'],
  ['A quick rinse is enough', 'Empty matters more than clean.', 'plastic'],
  ['Small metal counts too', 'Collect caps and foil in a can.', 'metal'],
] as const;

/** Newest first, and more than a page of them. */
export const news: News[] = [
  newsItem('million', 0.1, {
    title: 'One million packages',
    short_description: 'You did it, one bag at a time.',
    image_logo: picture('trophy-first'),
    image_background: picture('charity-old-woods'),
    description: `<p>This week the <b>millionth package</b> was dropped off with Tobrin.</p>
      <h3>What it adds up to</h3>
      <ul><li>41 tonnes of material back in use</li><li>38 tonnes of CO₂ <i>not</i> let out</li></ul>
      <img src="/pictures/charity-clean-coast.png" alt="A clean coast">
      <p>Read <a href="https://example.com/million">how we counted</a>.</p>`,
    show_share_button: true,
    deep_link: 'gettobrin://notification?id=million',
    show_web_button: true,
    web_button_label: 'Read the report',
    web_button_type: 'external_web',
    web_link_for_button: 'https://example.com/report',
  }),
  newsItem('habits', 0.2, {
    type: 'SURVEY',
    title: 'How do you recycle?',
    short_description: 'Three questions, one minute.',
    description: '<p>Your answers decide what we build next.</p>',
    image_background: picture('charity-bee-meadows'),
    survey: [
      {
        id: 'trips',
        type: 'RADIO',
        question: 'How many drop-offs did you make last week?',
        options: ['None', 'One', 'Two or more'].map((title, value) => ({ title, value })),
      },
      {
        id: 'materials',
        type: 'MULTICHECKBOX',
        question: 'What do you sort at home?',
        options: ['Plastic', 'Paper', 'Metal', 'Glass'].map((title) => ({ title, value: title.toLowerCase() })),
      },
      { id: 'wish', type: 'INPUT', question: 'What would make it easier?', options: [] },
    ],
  }),
  newsItem('round-trip', 24, {
    type: 'VIDEO',
    title: 'From bag to bin',
    short_description: 'Recycling in six seconds.',
    image_logo: picture('type-plastic'),
    video: { type: 'file', url: '/pictures/news-video.mp4' },
    show_share_button: true,
  }),
  newsItem('sorting-plant', 25, {
    type: 'VIDEO',
    title: 'Inside a sorting plant',
    short_description: 'Where your packages go next.',
    description: '<p>The sandbox has made this video’s id up, so the player shows how it fails.</p>',
    image_logo: picture('type-metal'),
    video: { type: 'youtube', video_id: 'sandbox-000' },
  }),
  newsItem('havrik', 72, {
    type: 'PRODUCT',
    title: 'Havrik pays for its cartons',
    short_description: 'Five Coins for each of them.',
    description: '<p>Every Havrik package now earns five Coins. Tell them what you think of that!</p>',
    image_logo: picture('brand-havrik'),
    image_background: picture('coupon-oat'),
    company_id: { data: { name: 'Havrik', email: 'hello@havrik.example', alreadyConnected: true } },
  }),
  newsItem('frostbar', 96, {
    type: 'PRODUCT',
    title: 'Missing Frostbär?',
    description: '<p>Many of you scan their tubs. Let them know that you would like to see them here.</p>',
    image_logo: picture('brand-frostbar'),
    image_background: picture('coupon-ice-cream'),
    company_id: { data: { name: 'Frostbär', email: 'hello@frostbar.example', alreadyConnected: false } },
  }),
  newsItem('tuvan', 120, {
    type: 'BRAND_LAUNCH',
    title: 'Welcome, Tuvan',
    short_description: 'Cash for cans and jars.',
    image_logo: picture('brand-tuvan'),
    image_background: picture('coupon-pesto'),
    brand_id: 'tuvan',
  }),
  ...Array.from({ length: 24 }, (_, week) => {
    const [title, short_description, material] = TIPS[week % TIPS.length]!;
    return newsItem(`tip-${week}`, (week + 1) * 7 * 24, {
      title: `Tip ${24 - week}: ${title}`,
      short_description,
      image_logo: picture(`type-${material}`),
    });
  }),
];
