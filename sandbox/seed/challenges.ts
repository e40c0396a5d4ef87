import type { MessageInitShape } from '@bufbuild/protobuf';
import type { ChallengePayloadSchema } from '../proto/tobrin/gamification/v1/challenge_pb';
import { markets } from './markets';
import type { Package } from './packages';

export const picture = (name: string) => ({ source: `/pictures/trophy-${name}.png` });

export type Prize = { points?: number; cash?: number; xp?: number };
export const everywhere = (amounts: Prize & { tickets?: number }) => ({
  ...amounts,
  countryCode: Object.keys(markets),
});

export type Challenge = {
  id: string;
  name: string;
  /** Names its pictures. */
  art: string;
  /** In days from the start of the sandbox. */
  days: [first: number, last: number];
  /** One for each level. */
  steps: { goal: number; prize: Prize; name?: string }[];
  /** The type of history entry that counts, and for which packages. Without it the challenge asks for a photo. */
  counts?: { type: 'scans' | 'pre_scan'; only?: Partial<Pick<Package, 'material' | 'brand'>> };
  /** It begins anew after so many days. */
  every?: 1 | 7;
  /** What a photo's items go into the bag as. Without it a human looks at the photo. */
  packageCode?: string;
  /** Scanning it offers the challenge. */
  triggerCode?: string;
  shown: Omit<MessageInitShape<typeof ChallengePayloadSchema>, '$typeName' | '$unknown'>;
};

const photos = { id: 'photos', name: 'Snap and sort', order: 2 };

export const challenges: Challenge[] = [
  {
    id: 'challenge-first',
    name: 'First drop-off',
    art: 'first',
    days: [-1000, 1000],
    steps: [{ goal: 1, prize: {} }],
    counts: { type: 'scans' },
    shown: {
      systemId: 'first_recycling_challange',
      description: 'Drop off your first package at a station',
      checkDate: false,
    },
  },
  {
    id: 'challenge-tins',
    name: 'Tin hero',
    art: 'tins',
    days: [-40, 28],
    steps: [{ goal: 5, prize: { points: 50, xp: 20 } }],
    counts: { type: 'scans', only: { material: 'metal' } },
    shown: {
      description: 'Recycle five metal packages',
      unlockExtraDescription: 'Five tins are on their way to become new ones.',
      showCtaButton: true,
      ctaButtonLink: 'SCANNER',
      ctaButtonText: 'Scan a tin',
    },
  },
  {
    id: 'challenge-cartons',
    name: 'Carton collector',
    art: 'cartons',
    days: [-60, 300],
    steps: [
      { goal: 3, prize: { points: 10 }, name: 'Carton beginner' },
      { goal: 8, prize: { points: 40 }, name: 'Carton collector' },
      { goal: 20, prize: { cash: 10 }, name: 'Carton champion' },
    ],
    counts: { type: 'scans', only: { material: 'carton' } },
    shown: {
      trophyType: 'level_based',
      description: 'Recycle cartons, level by level',
      checkDate: false,
      showCtaButton: true,
      ctaButtonLink: 'TROPHIES',
      ctaButtonText: 'See your trophies',
    },
  },
  {
    id: 'challenge-glass',
    name: 'Glass week',
    art: 'glass',
    days: [-2, 90],
    every: 7,
    steps: [{ goal: 3, prize: { points: 25 } }],
    counts: { type: 'scans', only: { material: 'glass' } },
    shown: {
      trophyType: 'recurring',
      typeInterval: 'WEEK',
      description: 'Recycle three glass packages this week',
      fullDescription: 'Scan bottles and jars.\nDrop them off at a station.\nCome back next week.',
    },
  },
  {
    id: 'challenge-snacks',
    name: 'Snack spotter',
    art: 'snacks',
    days: [-10, 60],
    every: 1,
    steps: [{ goal: 3, prize: { xp: 15 } }],
    counts: { type: 'pre_scan', only: { brand: 'knapra' } },
    shown: {
      trophyType: 'scan_recurring',
      typeInterval: 'DAY',
      brandId: 'knapra',
      description: 'Scan three Knapra packages in a day',
    },
  },
  {
    id: 'challenge-spring',
    name: 'Spring clean',
    art: 'spring',
    days: [-45, 15],
    steps: [{ goal: 10, prize: { cash: 200 } }],
    counts: { type: 'scans' },
    shown: { description: 'Recycle ten packages of any kind' },
  },
  {
    id: 'challenge-coast',
    name: 'Plastic-free coast',
    art: 'coast',
    days: [10, 40],
    steps: [{ goal: 15, prize: { points: 120 } }],
    counts: { type: 'scans', only: { material: 'plastic' } },
    shown: {
      description: 'Recycle fifteen plastic packages',
      unlockDescription: 'This one begins with the coast clean-up weeks.',
    },
  },
  {
    id: 'challenge-cups',
    name: 'Cup hunt',
    art: 'cups',
    days: [-1, 45],
    steps: [{ goal: 2, prize: { points: 5 } }],
    packageCode: 'paper-cup',
    triggerCode: '9520001700019',
    shown: {
      trophyType: 'image_recycling',
      typeInterval: 'INFINITY',
      category: photos,
      description: 'Photograph your paper cups and drop them off. Each one counts!',
      rewardPerItem: true,
      needToRecycle: true,
      stationTypes: ['paper'],
      showAmountScreen: true,
      amountScreenTitle: 'How many cups?',
      amountScreenDescription: 'Up to ten fit in one photo.',
      amountScreenMax: 10,
      photoOnScreenInstructions: 'Fit all cups in the frame',
      photoInstructionTitle: 'Line them up',
      photoInstructionDescription: 'Stand the cups side by side, so that we can count them.',
      photoInstructionExtraInfo: 'Lids go with plastic.',
      photoInstructionImage: picture('cups'),
      receiptTitleNote: 'Your cups are in the bag',
      receiptRewardNote: 'Each cup that you drop off earns 5 Coins.',
    },
  },
  {
    id: 'challenge-litter',
    name: 'Litter picker',
    art: 'litter',
    days: [-8, 30],
    steps: [{ goal: 1, prize: { cash: 5 } }],
    shown: {
      trophyType: 'image_recycling',
      typeInterval: 'INFINITY',
      category: photos,
      description: 'Pick up litter on your walk and show us',
      limit: 500,
      photoOnScreenInstructions: 'Show what you picked up',
    },
  },
];

export type ChallengePhoto = { owner: number; challengeId: string; count: number; isApproved?: boolean };

export const challengeOfCode = (code?: string) => challenges.find(({ triggerCode }) => code && triggerCode === code);
