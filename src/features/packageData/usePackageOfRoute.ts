import { useSelect } from '#/core/store/useSelect';
import { selectPackageData } from './crowdsourcedPackagesSelectors';
import type { PackageAnswers, PackageIdentity } from './missingData';

export type KnownPackage = PackageIdentity & { fields?: PackageAnswers };

/** The package that the route names, or else the one that the user is being asked about. */
export function usePackageOfRoute(named: KnownPackage): PackageIdentity & { fields: PackageAnswers } {
  const asked = useSelect(selectPackageData);
  const { code, code_type, packageId, fields = {} } = named.code ? named : asked;
  return { code, code_type, packageId, fields };
}
