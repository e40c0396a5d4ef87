import { Parser } from 'htmlparser2';

export type HtmlElement = { tag: string; attributes: Record<string, string>; children: HtmlNode[] };
export type HtmlNode = string | HtmlElement;

const INLINE = new Set(
  'a abbr b big br cite code del em font i ins kbd mark s small span strike strong sub sup u'.split(' '),
);

/** What a page may hold and a text does not. */
const DROPPED = new Set(
  'audio head iframe math noscript object script select style svg template textarea video'.split(' '),
);

const EMPTY = new Set(['br', 'hr', 'img']);

/** What lies deeper keeps its text and loses its tags: drawing it would overflow the stack. */
const MAX_DEPTH = 40;

/** Whether the node can stand within a line. */
export const isInline = (node: HtmlNode): boolean =>
  typeof node === 'string' || (INLINE.has(node.tag) && node.children.every(isInline));

/** Reads HTML the way browsers do: unclosed tags are closed, and any white space is one space or none. */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: 'body', attributes: {}, children: [] };
  const open = [root];
  let isLineStart = true;
  const passTag = (tag: string) => {
    isLineStart ||= tag === 'br' || !INLINE.has(tag);
  };

  const parser = new Parser({
    onopentag(tag, attributes) {
      passTag(tag);
      const element: HtmlElement = { tag, attributes, children: tag === 'br' ? ['\n'] : [] };
      const parent = open.at(-1)!;
      const isFlattened = open.length > MAX_DEPTH && !DROPPED.has(tag) && !EMPTY.has(tag);
      if (!isFlattened) parent.children.push(element);
      open.push(isFlattened ? parent : element);
    },
    ontext(data) {
      const spaced = data.replace(/[ \t\r\n]+/g, ' ');
      const text = isLineStart && spaced.startsWith(' ') ? spaced.slice(1) : spaced;
      if (!text) return;
      open.at(-1)!.children.push(text);
      isLineStart = text.endsWith(' ');
    },
    onclosetag(tag) {
      passTag(tag);
      const element = open.pop()!;
      const wasFlattened = element === open.at(-1);
      const last = element.children.at(-1);
      if (wasFlattened && !INLINE.has(tag) && last && last !== '\n') element.children.push('\n');
      if (DROPPED.has(tag)) open.at(-1)!.children.pop();
    },
  });
  parser.end(html);
  return root.children;
}
