export type Parameters = Record<string, string | number | boolean | null | undefined>;

export type ResultCallback = (result: ResultInfo, sender: IndoorMapClient) => void;

export class ServiceError extends Error {
  readonly code: string;

  constructor(code: string, text: string) {
    super(text);
    this.code = code;
  }
}

/** What a request came to: a value, or the reason why there is none. */
export class ResultInfo {
  private readonly value: unknown;
  private readonly error: ServiceError | undefined;

  constructor(value: unknown, error?: ServiceError) {
    this.value = value;
    this.error = error;
  }

  getValid(): boolean {
    return !this.error;
  }

  /** The value of the answer. A text that reads as JSON gives what it says, any other stays text. */
  getResult(): unknown {
    return typeof this.value === 'string' ? readValue(this.value) : this.value;
  }

  /** The value as text. Codes keep their leading zeros and all their digits this way. */
  getText(): string | undefined {
    const result = this.getResult();
    if (result === undefined || result === null) return undefined;
    return String(typeof result === 'string' ? result : this.value);
  }

  getError(): ServiceError | undefined {
    return this.error;
  }
}

/** Sends requests to the indoor-map service and reads its answers. */
export class IndoorMapClient {
  private readonly address: string;
  private readonly decode: (text: string) => string;
  private readonly timeOut: number;

  constructor(address: string, decode = (text: string) => text, timeOut = 60_000) {
    this.address = address;
    this.decode = decode;
    this.timeOut = timeOut;
  }

  /**
   * Asks the service and calls back once, whatever happens.
   * `pathPart` names the parameter whose value ends the request's path.
   * `defaultValue` is the result of a valid answer without data.
   * An absent or empty `method` is GET.
   */
  RequestData(
    pathPart: string,
    parameters: Parameters,
    callback: ResultCallback,
    defaultValue?: unknown,
    method?: 'GET' | 'POST' | '' | null,
  ): void {
    const url = `${this.address}/${encodeURIComponent(String(parameters[pathPart]))}`;
    const query = queryOf({ ...parameters, encrypt: true });
    const answer =
      (method || 'GET') === 'GET' ? this.send(`${url}?${query}`) : this.send(url, query);
    answer
      .then(text => new ResultInfo(this.readAnswer(text) ?? defaultValue))
      .catch(error => new ResultInfo(undefined, error))
      .then(result => callback(result, this));
  }

  private async send(url: string, body?: URLSearchParams): Promise<string> {
    const control = new AbortController();
    const timer = setTimeout(() => control.abort(), this.timeOut);
    try {
      const method = body ? 'POST' : 'GET';
      const response = await fetch(url, { method, body, signal: control.signal });
      if (response.status !== 200) {
        throw new ServiceError('901', `HTTP Status ${response.status}`);
      }
      return await response.text();
    } catch (error) {
      if (error instanceof ServiceError) throw error;
      // The platform's own text can hold the whole address, and with it the access key.
      throw control.signal.aborted
        ? new ServiceError('timeout', 'The indoor-map service did not answer in time')
        : new ServiceError('network', 'The indoor-map service cannot be reached');
    } finally {
      clearTimeout(timer);
    }
  }

  private readAnswer(text: string): unknown {
    const { code, data, message } = readEnvelope(text);
    if (code !== 'success') {
      const details = typeof data === 'string' ? data : '';
      throw new ServiceError(String(code), `${message ?? ''}${details}`);
    }
    if (typeof data !== 'string') return data;
    const value = this.decode(data);
    if (value.startsWith('error:')) throw new ServiceError('error', value.slice('error:'.length));
    return value;
  }
}

function queryOf(parameters: Parameters): URLSearchParams {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(parameters)) {
    if (value === undefined || value === null) continue;
    // The service expects single quotes inside a text doubled.
    query.set(name, String(value).replaceAll("'", "''"));
  }
  return query;
}

function readEnvelope(text: string): { code?: unknown; data?: unknown; message?: unknown } {
  try {
    return Object(JSON.parse(text));
  } catch {
    return { code: 'unreadable', message: 'The answer is not one of the indoor-map service' };
  }
}

function readValue(text: string): unknown {
  if (text === 'undefined') return undefined;
  if (text !== text.trim()) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
