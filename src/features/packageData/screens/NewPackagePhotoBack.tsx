import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_NEW_PACKAGE_FORM } from '#/core/routes';
import { NoPackage } from '../components/NoPackage';
import { PackageCamera } from '../components/PackageCamera';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

export function NewPackagePhotoBack(props: KnownPackage) {
  const known = usePackageOfRoute(props);
  if (!known.code) return <NoPackage />;
  return (
    <PackageCamera
      type="back"
      packageId={known.packageId ?? known.code}
      onSent={() => navigate(SCANNER_NEW_PACKAGE_FORM, known)}
    />
  );
}
