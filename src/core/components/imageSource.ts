import { isRecord } from '../data/isRecord';

export const isURL = (value: unknown): boolean => /^https:|http:/i.test(String(value));
export const isNotURL = (value: unknown): boolean => !isURL(value);

export const isSVGURI = (value: unknown): boolean => isURL(value) && /\.svg|.xml$/i.test(String(value));
export const isNotSVGURI = (value: unknown): boolean => !isSVGURI(value);

export const isFileImageURI = (value: unknown): boolean => String(value).startsWith('file:');

/** The address inside a source record; any other source as it is. */
export const getRawImageSource = (source: unknown): unknown =>
  (isRecord(source) && (source.uri || source.source)) || source;
