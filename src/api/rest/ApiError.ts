/** The REST client refused to build a request; nothing was sent. */
export class ApiError extends Error {
  override name = 'ApiError';
}

export const invalidEndpoint = (name: string) => new ApiError(`Invalid endpoint "${name}".`);
export const noUrl = () => new ApiError('You need to set "url" first before requesting endpoints.');
export const notLoggedIn = (name: string) => new ApiError(`The endpoint "${name}" requires Authorization header.`);
export const invalidPathValue = (name: string) => new ApiError(`The path value "${name}" is not allowed.`);
