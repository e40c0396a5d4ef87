/** What a partner gives for one kind of package; cash in the service's base currency. */
type PackageReward = { name: string; price: number; points: number; charity_reward?: number };

/** Invented brands; partners give more for their packages. */
export type Brand = {
  id: string;
  name: string;
  isPartner: boolean;
  logo: string;
  description?: string;
  rewards?: PackageReward[];
  scansPerMonth?: number;
  /** Its packages are known from a photo. */
  isBarcodeless?: boolean;
};

const brand = (id: string, name: string): Brand => ({ id, name, isPartner: false, logo: `/pictures/brand-${id}.png` });

const partner = (id: string, name: string, description: string, details: Partial<Brand>): Brand => ({
  ...brand(id, name),
  isPartner: true,
  description,
  ...details,
});

const coins = (name: string, points: number): PackageReward => ({ name, points, price: 0 });
const cash = (name: string, price: number, points = 0): PackageReward => ({ name, points, price });

export const brands: Brand[] = [
  partner('havrik', 'Havrik', 'Drinks and yoghurts from oats that grew by the sea.', {
    rewards: [coins('Cartons', 5), coins('Cups', 5)],
    isBarcodeless: true,
  }),
  partner('tuvan', 'Tuvan', 'Sauces and preserves from small gardens.', {
    rewards: [cash('Tins', 0.5), cash('Jars', 0.5)],
  }),
  partner('rostverk', 'Rostverk', 'Coffee bars that roast their own beans.', {
    rewards: [coins('Paper cups', 3)],
    scansPerMonth: 30,
    isBarcodeless: true,
  }),
  partner('degboden', 'Degboden', 'Sourdough and buns, baked every morning.', {
    rewards: [{ ...coins('Paper bags', 2), charity_reward: 0.2 }],
    isBarcodeless: true,
  }),
  partner('ekerhjul', 'Ekerhjul', 'Bicycles to hire, and a workshop for your own.', {}),
  partner('filmljus', 'Filmljus', 'Small cinemas with large screens.', {
    rewards: [coins('Popcorn boxes', 4)],
    isBarcodeless: true,
  }),
  partner('frostbar', 'Frostbär', 'Ice cream from berries of the north.', {
    rewards: [cash('Tubs', 1, 2), coins('Wrappers', 3)],
    scansPerMonth: 20,
  }),
  partner('grodda', 'Grodda', 'Seeds and plants for windows and balconies.', {
    rewards: [{ ...coins('Flower pots', 4), charity_reward: 0.5 }],
  }),
  partner('bladvik', 'Bladvik', 'Books that somebody has loved before.', {}),
  partner('loddra', 'Löddra', 'Soap and detergent in bottles to refill.', { rewards: [cash('Bottles', 1, 5)] }),
  partner('tassvan', 'Tassvän', 'Food for cats and dogs.', {
    rewards: [{ ...cash('Tins', 0.3), charity_reward: 0.3 }],
  }),
  partner('fjallsteg', 'Fjällsteg', 'Outdoor clothes, mended for life.', {}),
  brand('solbrygd', 'Solbrygd'),
  brand('knapra', 'Knapra'),
  brand('bjorka', 'Björka'),
  brand('sprudla', 'Sprudla'),
];
