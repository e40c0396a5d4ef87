import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PackageMaterial, PackageType } from '#/api/records/packageCatalog';
import { actionSet } from '#/core/store/actionSet';
import { colors } from '#/ui/theme/theme';

/*
 * What the scanner's screens take from features that are still to come, under the names that these will have. A feature
 * that arrives takes its lines from here.
 */

/** Level, mission, challenges and streak will stand in this strip. */
export function ScannerGamificationHeader() {
  const { top } = useSafeAreaInsets();
  return <View style={{ height: top, backgroundColor: colors.BACKGROUND_WHITE }} />;
}

/**
 * Whether something else has taken over from the scanner: the popup of an invitation or of a challenge that was
 * scanned, or the questions about a package. None of them is drawn yet, so there is nothing to wait for.
 */
export const selectIsTakenOver = () => () => false;

/** The user is being asked about a package. Codes wait. */
export const selectPackageInfoMissingIsEmpty = () => () => false;

const NOTHING: never[] = [];
export const selectPackageMaterials = () => (): PackageMaterial[] => NOTHING;
export const selectPackageTypes = () => (): PackageType[] => NOTHING;
export const { actions: NewPackageActions } = actionSet('NewPackage/', {
  getPackageMaterials: () => ({}),
  getPackageTypes: () => ({}),
});
