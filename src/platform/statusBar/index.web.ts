import type { StatusBar } from './types';

export type * from './types';

/** What the status bar was last told. A browser on a phone colours its own bar after the page's theme colour. */
export const shownStatusBar = { background: 'default', icons: 'dark-content' };

function setThemeColor(color: string) {
  const page = globalThis.document as Document | undefined;
  if (!page) return;
  page.querySelector('meta[name=theme-color]')?.remove();
  if (color === 'default') return;
  const meta = page.head.appendChild(page.createElement('meta'));
  meta.name = 'theme-color';
  meta.content = color;
}

export const statusBar: StatusBar = {
  setBackground(color) {
    shownStatusBar.background = color;
    setThemeColor(color);
  },
  setIcons(style) {
    shownStatusBar.icons = style;
  },
  /** A page can't hide it. */
  hide: () => () => undefined,
};
