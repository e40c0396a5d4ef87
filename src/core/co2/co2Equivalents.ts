// What an amount of carbon dioxide in grams equals in everyday life.
export const co2ToBusTripsFromSthmlToGbg = (grams: number) => grams / 16605;
export const co2ToMilesOnMoped = (grams: number) => grams / 470;
export const co2ToNumberOfProducedShoes = (grams: number) => grams / 17995;
export const co2ToNumberOfHoursFor40wLamp = (grams: number) => (grams / 350) * 24;
export const co2ToHoursOfVacuuming = (grams: number) => grams / 20;
export const co2ToGrams = (grams: number) => Math.round(grams);
export const co2ToHairDrying = (grams: number) => grams / 25;
export const co2ToPETBottles = (grams: number) => grams / 80;
export const co2ToShowering = (grams: number) => grams / 150;
export const co2ToCarKilometers = (grams: number) => grams / 140;
