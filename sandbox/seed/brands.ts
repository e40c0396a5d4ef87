/** Invented brands; partners give more for their packages. */
export type Brand = { id: string; name: string; isPartner: boolean };

export const brands: Brand[] = [
  { id: 'havrik', name: 'Havrik', isPartner: true },
  { id: 'tuvan', name: 'Tuvan', isPartner: true },
  { id: 'solbrygd', name: 'Solbrygd', isPartner: false },
  { id: 'knapra', name: 'Knapra', isPartner: false },
  { id: 'bjorka', name: 'Björka', isPartner: false },
  { id: 'sprudla', name: 'Sprudla', isPartner: false },
];
