import { useRoute } from '@react-navigation/native';
import { useSelect } from '#/core/store/useSelect';
import { selectPackageData } from './crowdsourcedPackagesSelectors';
import type { PackageAnswers, PackageIdentity } from './missingData';

/** The package that the route names, or else the one that the user is being asked about. */
export function usePackageOfRoute(): PackageIdentity & { fields: PackageAnswers } {
  const named: PackageIdentity & { fields?: PackageAnswers } = useRoute().params ?? {};
  const asked = useSelect(selectPackageData);
  const { code, code_type, packageId, fields = {} } = named.code ? named : asked;
  return { code, code_type, packageId, fields };
}
