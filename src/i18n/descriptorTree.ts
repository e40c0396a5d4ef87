import en from './catalogs/en';

export type TextId = keyof typeof en;

/** Texts of one language by message id, with placeholders such as `{name}`. */
export type TextCatalog = { readonly [Id in TextId]: string };

/** A message id with its English text. */
export type TextDescriptor<Text extends string = string> = { readonly id: string; readonly defaultMessage: Text };

/** The segment of an id that follows `Path`. */
type Segment<Path extends string, Id extends string> = Id extends `${Path}${infer Name}.${string}`
  ? Name
  : Id extends `${Path}${infer Name}`
    ? Name
    : never;

/** A text, the parent of further texts, or both at once. */
type Node<Path extends string, Id extends TextId> = (Path extends Id ? TextDescriptor<(typeof en)[Path]> : unknown) &
  Members<`${Path}.`, Exclude<Id, Path>>;

type Members<Path extends string, Id extends TextId> = {
  readonly [Entry in Id as Segment<Path, Entry>]: Node<`${Path}${Segment<Path, Entry>}`, Entry>;
};

/** The English catalog nested by the segments of its ids: `app.auth.login.error` is a descriptor. */
export type TextDescriptorTree = Members<'', TextId>;

type Branch = { [segment: string]: Branch | string };

function buildTree(): TextDescriptorTree {
  const root: Branch = {};
  for (const [id, defaultMessage] of Object.entries(en)) {
    const node = id.split('.').reduce((parent, segment) => (parent[segment] ??= {}) as Branch, root);
    Object.assign(node, { id, defaultMessage });
  }
  return root as TextDescriptorTree;
}

export const descriptorTree = buildTree();
