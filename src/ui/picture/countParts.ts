import type { XmlAST } from 'react-native-svg';

const REFERENCE = /^(?:url\(\s*["']?)?#([^)"']+)/;

const partsOf = ({ children }: XmlAST) => children.filter((child) => typeof child === 'object') as XmlAST[];

/** All parts of a drawing, as often as they are drawn. A few lines can repeat themselves for ever. */
export function countParts(drawing: XmlAST) {
  const named = new Map<unknown, XmlAST>();
  const counts = new Map<XmlAST, number>();

  function findNames(part: XmlAST) {
    const { id } = part.props;
    if (!named.has(id)) named.set(id, part);
    partsOf(part).forEach(findNames);
  }
  function repeatedBy({ props: { style, ...attributes } }: XmlAST) {
    const ids = Object.values({ ...attributes, ...Object(style) }).map((value) => REFERENCE.exec(String(value))?.[1]);
    return ids.flatMap((id) => (id && named.get(id)) || []);
  }
  function count(part: XmlAST): number {
    const known = counts.get(part);
    if (known !== undefined) return known;
    counts.set(part, Infinity);
    const total = [...partsOf(part), ...repeatedBy(part)].reduce((sum, each) => sum + count(each), 1);
    counts.set(part, total);
    return total;
  }

  findNames(drawing);
  return count(drawing);
}
