/** What users can add to a package. */
export const MISSING_DATA = {
  MATERIAL: 'material',
  PACKAGE_NAME: 'package_name',
  BRAND_NAME: 'brand_name',
  PACKAGE_SIZE: 'package_size',
  IMAGE: 'image',
  PACKAGE_WRAPPER: 'package_wrapper_type',
} as const;

export type PackageAnswers = Partial<Record<(typeof MISSING_DATA)[keyof typeof MISSING_DATA], string>>;

/** The package that the questions are about. */
export type PackageIdentity = { code?: string; code_type?: string; packageId?: string };
