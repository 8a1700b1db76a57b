/** A failure of the SDK itself. */
export class RuntimeError extends Error {
  override name = 'RuntimeError';

  override toString(): string {
    const text = `${this.name}: ${this.message}`;
    return this.stack ? `${text}\n${this.stack}` : text;
  }
}
