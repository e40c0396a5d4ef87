/** What a page keeps in a browser is the browser's. */
export function clearWebCookies() {}
