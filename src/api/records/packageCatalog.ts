import { withLists } from './lists';
import { listOf, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

export type ProductCategory = { id: string; name: string; image?: Picture; description?: string };

export type PackageMaterial = {
  id: string;
  name: string;
  image?: Picture;
  /** The photo classifier's name for it. */
  import_name?: string;
  /** Users may choose it. */
  user_selectable?: boolean;
};

/** The form of a package, such as a can or a bottle. */
export type PackageType = {
  id: string;
  name: string;
  image?: Picture;
  import_name?: string;
  /** The materials that it exists in. */
  supported_on_material_id: string[];
};

/** An empty place in the list becomes a record without fields. */
const catalogOf = <Item extends { id: string }>(...lists: (keyof Item)[]) =>
  listOf(
    (entry: ServerDocument<Omit<Item, 'id'>> | null) =>
      withLists({ id: entry?._id, ...entry?.data } as Item, ...lists) as Item,
  );

export const normalizeProductCategories = catalogOf<ProductCategory>();
export const normalizePackageMaterials = catalogOf<PackageMaterial>();
export const normalizePackageTypes = catalogOf<PackageType>('supported_on_material_id');
