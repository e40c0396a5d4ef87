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

/** A member is made when it is first read: the start needs few of them. */
function branch(ids: string[], from: number): object {
  const node = {};
  const members = new Map<string, string[]>();
  for (const id of ids) {
    if (id.length < from) {
      Object.assign(node, { id, defaultMessage: en[id as TextId] });
      continue;
    }
    const dot = id.indexOf('.', from);
    const name = dot < 0 ? id.slice(from) : id.slice(from, dot);
    if (members.has(name)) members.get(name)!.push(id);
    else members.set(name, [id]);
  }
  members.forEach((below, name) => {
    let member: object | undefined;
    const get = () => (member ??= branch(below, from + name.length + 1));
    Object.defineProperty(node, name, { get, enumerable: true });
  });
  return node;
}

export const descriptorTree = branch(Object.keys(en), 0) as TextDescriptorTree;
