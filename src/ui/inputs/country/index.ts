export { CountrySelector } from './CountrySelector';
export { CountrySelectorModal } from './CountrySelectorModal';
export { NewCountrySelector } from './NewCountrySelector';
