import type { RunningSandbox } from './server';

type Answer = {
  status: number;
  headers: Headers;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each test knows the document that it asked for
  body: any;
};

/** Speaks to a sandbox as the app does: JSON, and the token that the last sign-in or renewal brought. */
export function testClient({ apiUrl }: RunningSandbox) {
  let token = '';

  async function send(method: string, path: string, content?: object | string, extra = {}): Promise<Answer> {
    const isForm = content instanceof FormData;
    const answer = await fetch(apiUrl + path, {
      method,
      headers: { authorization: token, ...(content && !isForm && { 'content-type': 'application/json' }), ...extra },
      body: isForm || typeof content !== 'object' ? content : JSON.stringify(content),
    });
    token = answer.headers.get('authorization') ?? token;
    const text = await answer.text();
    return { status: answer.status, headers: answer.headers, body: text && JSON.parse(text) };
  }

  return {
    send,
    get: (path: string, headers = {}) => send('GET', path, undefined, headers),
    post: (path: string, content: object = {}) => send('POST', path, content),
    signIn: (username = 'demo@example.com', password = 'recycle1') =>
      send('POST', '/users/login', { username, password }),
  };
}
