import { AppConfig } from '#/core/config/AppConfig';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { accessToken, TokenHolder } from '../token/accessToken';
import { invalidEndpoint, invalidPathValue, noUrl, notLoggedIn } from './ApiError';
import { ApiRequest, type Headers } from './ApiRequest';
import { API_ENDPOINTS, DEFAULT_TIMEOUT, type EndpointInfo } from './endpointTable';

/**
 * What fills the path, and what is sent. Three fields stay here: the `etag` of what the app has, what was `typed` if that
 * makes two requests the same, and the `fingerprint` that tells a request from another one that sends the same, and by
 * which `findEntries` recognises it.
 */
export type RequestData = Record<string, unknown>;

/** Reshapes a good answer's JSON document into the app's records. Its nulls are gone by then. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- the service's document, whose form each normalizer knows
export type ResponseNormalizer<Body = any> = (body: any, country: string, data: RequestData) => Body;

/** The JSON document of every answer. */
export type ApiEnvelope<Result = unknown> = {
  success: boolean;
  result?: Result;
  results?: Result[];
  meta?: { total?: number; pages?: number };
  serverDateTime?: string;
  errors?: Record<string, unknown>;
  error?: string;
  error_code?: string;
  extra_info?: Record<string, unknown> | null;
};

/** An answer as an endpoint promises it. */
export type Answer<Result> = Omit<ApiEnvelope, 'result' | 'results'> & { result: Result };

export type EndpointHandler<Body = ApiEnvelope> = {
  (data?: RequestData, etag?: string | null): ApiRequest<Body>;
  endpointInfo: EndpointInfo & { name: string };
};

const PLACEHOLDER = /:(\w+)/g;

const statusFlags = (status: number) => ({
  badRequest: status === 400,
  accepted: status === 202,
  clientError: status >= 400 && status < 500,
  error: status >= 400 && status < 600,
  forbidden: status === 403,
  noContent: status === 204,
  notFound: status === 404,
  unauthorized: status === 401,
  unprocessableEntity: status === 422,
});

function toQuery(data: RequestData): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(data)) {
    for (const item of [value].flat()) {
      if (item !== undefined && item !== null) {
        query.append(name, typeof item === 'object' ? JSON.stringify(item) : String(item));
      }
    }
  }
  return query.toString();
}

const withQuery = (address: string, query: string) =>
  query ? address + (address.includes('?') ? '&' : '?') + query : address;

/**
 * What makes two requests the same: the fields that the table names, or all but the phone's description of itself, which
 * tells the time.
 */
export function contentOf({ app_data: phone, ...data }: RequestData, once?: true | string[]) {
  if (Array.isArray(once)) return JSON.stringify(once.map((name) => data[name]));
  if (data.typed) return JSON.stringify(data.typed);
  return JSON.stringify(Object.keys(data).length ? data : phone);
}

const changeOf = (data: RequestData, once?: true | string[]) => ({
  content: contentOf(data, once),
  once: Boolean(once),
  fingerprint: data.fingerprint as string | undefined,
  hasPassword: 'password' in data,
});

/** Turns entries of the endpoint table into request functions against one base URL. */
export class Api {
  private readonly headers: Headers;

  constructor(
    private url = '',
    headers: Headers = {},
    private readonly token = new TokenHolder(),
  ) {
    this.headers = {
      Accept: 'application/json',
      'Accept-Language': 'en',
      'Accept-Country': 'SE',
      'Accept-App-Version': deviceInfo.app_version,
    };
    this.setHeaders(headers);
  }

  setUrl(url: string) {
    this.url = url;
  }

  getUrl() {
    return this.url;
  }

  setHeader(name: string, value: string) {
    if (name === 'authorization') this.token.value = value;
    else this.headers[name] = value;
  }

  setHeaders(headers: Headers = {}) {
    for (const [name, value] of Object.entries(headers)) this.setHeader(name, value);
  }

  getHeader(name: string): string | undefined {
    return name === 'authorization' ? this.token.value : this.headers[name];
  }

  endpoint<Body>(name: string, normalize: ResponseNormalizer<Body>) {
    const info = API_ENDPOINTS[name];
    if (!info) throw invalidEndpoint(name);
    if (!this.url) throw noUrl();
    return this.createEndpoint(name, info, normalize);
  }

  createEndpoint<Body>(name: string, info: EndpointInfo, normalize: ResponseNormalizer<Body>): EndpointHandler<Body> {
    const { method, path, token, once, adds, needsKey = method !== 'get', timeout = DEFAULT_TIMEOUT } = info;
    const names = Api.getPathParams(path);
    const unsent = [...names, 'fingerprint', 'typed'];
    const hasBody = method === 'post' || method === 'patch' || method === 'put';

    const request = (data: RequestData = {}, etag: string | null = null) => {
      const startTime = Date.now();
      if (Object.hasOwn(data, 'etag')) {
        etag = data.etag as string | null;
        delete data.etag;
      }
      const callToken = this.token.forCall();
      const { authorization } = callToken;
      if (token !== false && !authorization) throw notLoggedIn(name);

      const url = this.url + (names.length ? Api.setPathParams(path, data) : path);
      const rest = Api.stripParamsFromData(data, unsent);
      const header = { ...this.headers };
      if (authorization) header.authorization = authorization;
      if (etag) header['If-None-Match'] = etag;
      if (hasBody) header['Content-Type'] = 'application/json';

      return new ApiRequest<Body>(url, header, {
        name,
        method: method.toUpperCase(),
        address: hasBody ? url : withQuery(url, toQuery(rest)),
        body: hasBody ? JSON.stringify(rest) : undefined,
        attempts: method === 'get' ? 3 : 1,
        responseTimeout: timeout,
        deadline: AppConfig.REQUEST_DEADLINE_TIMEOUT,
        token: callToken,
        isRenewal: name === 'renewToken',
        change: needsKey ? { ...changeOf(data, once), adds } : undefined,
        onResponse: (status, answerHeader) => {
          if (answerHeader.authorization) callToken.replace(answerHeader.authorization);
          this.report(name, info, status, Date.now() - startTime);
        },
        read: (document) => normalize(document, this.headers['Accept-Country'] ?? '', rest),
      });
    };
    return Object.assign(request, { endpointInfo: { ...info, name } });
  }

  private report(endpointName: string, { method, path }: EndpointInfo, resStatus: number, executionTime: number) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.TOBRIN_API, {
      endpointName,
      type: 'REST',
      method,
      url: this.url + path,
      reqHeaders: { ...this.headers },
      resStatus,
      executionTime,
      state: statusFlags(resStatus),
    });
  }

  static getPathParams(path: string): string[] {
    return [...path.matchAll(PLACEHOLDER)].map((match) => match[1]!);
  }

  static setPathParams(path: string, data: RequestData): string {
    const query = path.indexOf('?');
    return path.replace(PLACEHOLDER, (_, name: string, at: number) => {
      const value = String(data[name] ?? '');
      // Encoding leaves dots alone, and a dot segment moves the request to another path.
      const isSegment = query < 0 || at < query;
      if (isSegment && ['', '.', '..'].includes(value)) throw invalidPathValue(name);
      return encodeURIComponent(value);
    });
  }

  static stripParamsFromData(data: RequestData, names: string[]): RequestData {
    return Object.fromEntries(Object.entries(data).filter(([name]) => !names.includes(name)));
  }
}

export const analyticsApi = new Api(AppConfig.API_URL_ANALYTICS, {}, accessToken);

/** The default client, on the selected market's host. */
export default new Api(AppConfig.API_URL, {}, accessToken);
