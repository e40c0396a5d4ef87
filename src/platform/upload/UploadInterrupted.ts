/** The upload has set out and no answer has come: its time was over, or the connection was lost. */
export class UploadInterrupted extends Error {
  override name = 'UploadInterrupted';

  constructor(
    cause: unknown,
    readonly isLate: boolean,
  ) {
    super((cause as Error).message);
  }
}
