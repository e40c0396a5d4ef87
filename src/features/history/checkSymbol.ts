import { CURRENCY_MAP } from '#/core/config/locales';

/** An amount with its sign and currency mark. A negative one keeps its own minus, whatever the sign. */
export function checkSymbol(value: number | string, sign = '', currency = ''): string {
  const written = String(value).replace(/\.00$/, '');
  const number = written.replace(/^-/, '');
  const { mark = '', before = false, space = false } = CURRENCY_MAP[currency] ?? {};
  const parts = before ? [mark, number] : [number, mark];
  return (number === written ? sign : '-') + parts.join(space ? ' ' : '');
}
