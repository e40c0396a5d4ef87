export type Upload = {
  method: 'POST' | 'PATCH';
  address: string;
  /** The client sets the content type, with its boundary, itself. */
  headers: Record<string, string>;
  /** The one file part, named "img". A form may also hold texts alone. */
  file?: { name: string; type: string; base64: string };
  /** Text parts that go along with the file. */
  fields?: Record<string, string>;
  /** Milliseconds for the whole upload. */
  timeout: number;
};

export type UploadAnswer = { status: number; text: string };
