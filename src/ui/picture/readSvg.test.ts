import type { ReactElement } from 'react';
import { readSvg } from './readSvg';

const svg = (parts: string, attributes = 'viewBox="0 0 8 8"') => `<svg ${attributes}>${parts}</svg>`;

/** What the first part of a drawing is told. */
async function told(parts: string) {
  const { children } = await readSvg(svg(parts));
  return (children[0] as ReactElement<Record<string, unknown>>).props;
}

const looks = { fill: 'red', fontWeight: 'bold' };

test.each([
  ['ref="x" key="y" class="a" onClick="alert(1)" onPress="x" dangerouslySetInnerHTML="x" forwardedRef="x"', {}],
  ['constructor="x" __proto__="x" data-set="x" pointer-events="none" aria-label="Your account is locked"', {}],
  ['style="position:fixed;width:100vw;inset:0;transform:scale(9);fill:red;font-weight:bold"', { style: looks }],
  [
    'href="https://stranger.example/seen" fill="url(https://stranger.example/seen#a)" mask="url(#a)"',
    { mask: 'url(#a)' },
  ],
  ['xlink:href="javascript:alert(1)" href="data:image/png;base64,AA"', { href: 'data:image/png;base64,AA' }],
  [
    'x="auto" y="-.5px" width="1e3" height="calc(1px)" stroke-dasharray="1, 2"',
    { y: '-.5px', width: 1000, strokeDasharray: '1, 2' },
  ],
  ['d="M0,0 L.5.5-1e1 2 a1 1 0 01.5.5z"', { d: 'M0,0 L.5.5-1e1 2 a1 1 0 01.5.5z' }],
  ['d="M0 0h12 lNaN 1"', { d: 'M0 0h12 ' }],
  ['d="L1 1" points="1,2 3,4 5"', { d: '', points: '1,2 3,4 ' }],
])('of <path %s> remains what draws and can be read', async (attributes, left) => {
  expect(await told(`<path ${attributes}/>`)).toEqual({ ...left, children: [] });
  const { children } = await told(`<g><path ${attributes}/></g>`);
  expect((children as ReactElement[])[0]!.props).toEqual({ ...left, children: [] });
});

test('a drawing stays within its frame', async () => {
  const place = 'transform="scale(9)" filter="url(#a)" overflow="visible" x="9"';
  const style = 'position:absolute;height:999%;overflow:visible;filter:url(#a);fill:red;font-weight:bold';
  const { props } = await readSvg(svg('<path/>', `width="8" height="8" ${place} style="${style}"`));
  expect(props).toEqual({ width: 8, height: 8, viewBox: '0 0 8 8', style: looks });
});

test('a drawing may repeat its parts, but not for ever', async () => {
  const doubled = (times: number) =>
    Array.from({ length: times }, (_, at) => `<g id="a${at + 1}">${`<use href="#a${at}"/>`.repeat(2)}</g>`).join('');
  const repeating = (times: number) => readSvg(svg(`<path id="a0"/>${doubled(times)}`));
  await expect(repeating(9)).resolves.toBeTruthy();
  await expect(repeating(99)).rejects.toThrow('large');
  await expect(
    readSvg(svg('<g id="a"><path mask="url(#b)"/></g><mask id="b"><use href="#a"/></mask>')),
  ).rejects.toThrow('large');
});
