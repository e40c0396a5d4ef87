import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT } from '#/core/routes';
import { CrowdsourcedPackageActions } from './crowdsourcedPackagesSlice';

/** Gives the function that ends all questions about a package, so that the scanner takes codes again. */
export function useBackToScanner() {
  const dispatch = useDispatch();
  return () => {
    dispatch(CrowdsourcedPackageActions.reset());
    navigate(SCANNER_INIT);
  };
}
