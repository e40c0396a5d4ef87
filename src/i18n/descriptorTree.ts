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

const ids = Object.keys(en);

/**
 * What lies below a path, which the catalog has in a row: `from` one place up `to` another. A member is made when it is
 * first read, since the start needs few of them.
 */
function branch(path: string, from: number, to: number): object {
  const node = path in en ? { id: path, defaultMessage: en[path as TextId] } : {};
  const start = path && `${path}.`;
  for (let place = from; place < to; place++) {
    const id = ids[place]!;
    if (id === path) continue;
    const dot = id.indexOf('.', start.length);
    const below = dot < 0 ? id : id.slice(0, dot);
    const parent = `${below}.`;
    const first = place;
    while (ids[place + 1] === below || ids[place + 1]?.startsWith(parent)) place++;
    const end = place + 1;
    let member: object | undefined;
    const get = () => (member ??= branch(below, first, end));
    Object.defineProperty(node, below.slice(start.length), { get, enumerable: true });
  }
  return node;
}

export const descriptorTree = branch('', 0, ids.length) as TextDescriptorTree;
