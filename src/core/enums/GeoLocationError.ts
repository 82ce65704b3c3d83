type LocationFailure = { message: string; code: number };

/** A failure of the location service, in a reportable form. */
export class GeoLocationError extends Error {
  override readonly name = 'GeoLocationError';
  readonly code: number;

  constructor({ message, code }: LocationFailure) {
    super(message);
    this.code = code;
  }
}
