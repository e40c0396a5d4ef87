import type { Position } from '../position';

type Town = {
  name: string;
  centre: Position;
  streets: string[];
  address?: { countryName: string; countryCode: string; postcode: string };
};

const town = (
  name: string,
  centre: Position,
  [countryName, countryCode, postcode]: [string, string, string],
  streets: string[],
): Town => ({
  name,
  centre,
  streets,
  address: { countryName, countryCode, postcode },
});

/** Made up and in no country, so that the app suggests no other one than the visitor has chosen. */
export const greenhaven: Town = {
  name: 'Greenhaven',
  centre: [45, -30],
  streets: ['Green Street', 'Leaf Lane', 'River Road'],
};

export const stockholm = town(
  'Stockholm',
  [59.334591, 18.06324],
  ['Sweden', 'SE', '111 29'],
  ['Drottninggatan', 'Kungsgatan', 'Sveavägen', 'Hamngatan'],
);

/** Where there are stations. The page puts the phone into the first. */
export const towns: Town[] = [
  greenhaven,
  stockholm,
  town(
    'Göteborg',
    [57.70887, 11.97456],
    ['Sweden', 'SE', '411 03'],
    ['Östra Hamngatan', 'Kungsportsavenyn', 'Vasagatan'],
  ),
  town('Oslo', [59.911491, 10.757933], ['Norway', 'NO', '0151'], ['Storgata', 'Torggata', 'Akersgata', 'Grensen']),
  town(
    'Helsinki',
    [60.169857, 24.938379],
    ['Finland', 'FI', '00100'],
    ['Aleksanterinkatu', 'Bulevardi', 'Pohjoisesplanadi'],
  ),
  town('København', [55.676098, 12.568337], ['Denmark', 'DK', '1550'], ['Vestergade', 'Nørregade', 'Strøget']),
  town(
    'Manchester',
    [53.483959, -2.244644],
    ['United Kingdom', 'GB', 'M2 5DB'],
    ['Deansgate', 'Market Street', 'Portland Street'],
  ),
  town(
    'Berlin',
    [52.520008, 13.404954],
    ['Germany', 'DE', '10178'],
    ['Torstraße', 'Invalidenstraße', 'Rosenthaler Straße'],
  ),
  town(
    'Paris',
    [48.856613, 2.352222],
    ['France', 'FR', '75004'],
    ['Rue de Rivoli', 'Rue Saint-Antoine', 'Rue du Temple'],
  ),
  town(
    'Lisboa',
    [38.722252, -9.139337],
    ['Portugal', 'PT', '1100-053'],
    ['Rua Augusta', 'Rua do Ouro', 'Rua da Prata'],
  ),
];
