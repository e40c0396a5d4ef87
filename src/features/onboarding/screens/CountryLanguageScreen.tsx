import { useIsFocused } from '@react-navigation/native';
import { goBack } from '#/core/navigation/navigationService';
import { CountryLanguage } from '../components/CountryLanguage';

type Props = { selectedCountryCodeParent?: string; selectedLanguageParent?: string };

/** The route is no more than the sheet's place: each goes with the other. */
export function CountryLanguageScreen(params: Props) {
  const isFocused = useIsFocused();
  return isFocused && <CountryLanguage {...params} onClose={goBack} />;
}
