import { inDays } from '../days';

const charity = (key: string, name: string, type: string, description: string) => ({
  _id: `charity-${key}`,
  name,
  type,
  description,
  email: `${key}@example.org`,
  homepage: `${key}.example.org`,
  disabled: false,
  picture: { source: `/pictures/charity-${key}-logo.png` },
  preview_logo: { source: `/pictures/charity-${key}.png` },
});

const cleanCoast = charity(
  'clean-coast',
  'Clean Coast',
  'environment',
  'Volunteers who clear beaches and islands of litter, one bay at a time.',
);

/** All made up. */
export const charities = [
  cleanCoast,
  charity('old-woods', 'Old Woods Trust', 'environment', 'Buys old forests, and then leaves them alone for good.'),
  charity('bee-meadows', 'Bee Meadows', 'animals', 'Turns lawns and roadsides into flowering meadows for wild bees.'),
  charity(
    'open-well',
    'Open Well',
    'aid',
    'Builds wells with villages, and teaches the people there to keep them running.',
  ),
  charity(
    'warm-homes',
    'Warm Homes',
    'aid',
    'A bed, a meal and somebody to talk to for those who have no home in winter.',
  ),
  charity('fell-keepers', 'Fell Keepers', 'environment', 'Looks after mountain trails and the land around them.'),
];

/** What the charity button raises Coins for. */
export const campaign = {
  _id: 'campaign-clean-coast',
  name: 'A hundred clean beaches',
  active: true,
  goal: 50_000,
  end_date: inDays(45),
  company: { name: cleanCoast.name, email: cleanCoast.email, logo: cleanCoast.picture },
  thumbnail_image: cleanCoast.picture,
  background_image: cleanCoast.preview_logo,
  sections_visible: ['recycling_receipt', 'impact'],
  long_description:
    '<h3>Every Coin picks up litter</h3><p>This season Clean Coast wants to clear a hundred beaches. Your Coins pay for:</p>' +
    '<ul><li>gloves and bags for the volunteers</li><li>boats to the outer islands</li><li>sorting what is found</li></ul>',
  web_button_label: 'Visit Clean Coast',
  web_button_type: 'external_web',
  web_link_for_button: `https://${cleanCoast.homepage}`,
  /** What people outside of this sandbox have given. */
  others: { points: 31_250, donors: 412 },
};
