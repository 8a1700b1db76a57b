import { enumeration } from '../frame/enumeration.ts';

export const WKTToken = enumeration({
  /** The end of the text, or a character that starts no token. */
  eNone: 0,
  eRoundStart: 1,
  eRoundEnd: 2,
  eSquaredStart: 3,
  eSquaredEnd: 4,
  eComma: 5,
  eWord: 6,
  eString: 7,
  eNumber: 8,
});

const SIGNS: Record<string, number> = {
  '(': WKTToken.eRoundStart,
  ')': WKTToken.eRoundEnd,
  '[': WKTToken.eSquaredStart,
  ']': WKTToken.eSquaredEnd,
  ',': WKTToken.eComma,
};

const ESCAPED: Record<string, string> = {
  '"': '"',
  '\\': '\\',
  '/': '/',
  b: '\b',
  f: '\f',
  n: '\n',
  r: '\r',
  t: '\t',
};

/** Up to the end of the line, or of the text when it is not closed. */
const COMMENT = /\/\/[^\r\n]*|#[^\r\n]*|\/\*.*?(?:\*\/|$)/sy;

const isDigit = (code: number) => code >= 48 && code <= 57;
const isLetter = (code: number) => (code >= 65 && code <= 90) || (code >= 97 && code <= 122);
const isWordPart = (code: number) => isLetter(code) || isDigit(code) || code === 95;
/** A digit, "+", "-" or ".". */
const startsNumber = (code: number) => isDigit(code) || code === 43 || code === 45 || code === 46;
const isNumberPart = (code: number) => startsNumber(code) || code === 69 || code === 101;

/** Cuts well-known text into tokens. */
export class WKTParser {
  private readonly text: string;
  private position = 0;
  private token: number = WKTToken.eNone;
  private name = '';
  private isHeld = false;
  private depth = 0;

  constructor(text: string) {
    this.text = text;
  }

  /** Reads the next token, makes it current and answers its code. */
  Next(): number {
    if (this.isHeld) this.isHeld = false;
    else this.read();
    return this.token;
  }

  /** Makes `Next` answer the current token once more. */
  Hold(): void {
    this.isHeld = true;
  }

  getToken(): number {
    return this.token;
  }

  /** The text of the current token. */
  getName(): string {
    return this.name;
  }

  /** How many round brackets are open. */
  getDepth(): number {
    return this.depth;
  }

  /** Puts a backslash before every double quote and every backslash. */
  static StringToWKTString<Text extends string | null | undefined>(text: Text): Text | string {
    return text ? text.replace(/["\\]/g, '\\$&') : text;
  }

  /** Undoes `StringToWKTString`; a backslash before any other character stays. */
  static WKTStringToString<Text extends string | null | undefined>(text: Text): Text | string {
    return text ? text.replace(/\\(["\\])/g, '$1') : text;
  }

  private read(): void {
    this.skipBlank();
    const code = this.text.charCodeAt(this.position);
    if (startsNumber(code)) this.take(WKTToken.eNumber, isNumberPart);
    else if (isLetter(code)) this.take(WKTToken.eWord, isWordPart);
    else if (code === 34) this.takeString();
    else {
      const sign = this.text.charAt(this.position);
      this.position++;
      this.token = SIGNS[sign] ?? WKTToken.eNone;
      this.name = this.token === WKTToken.eNone ? '' : sign;
      if (this.token === WKTToken.eRoundStart) this.depth++;
      if (this.token === WKTToken.eRoundEnd) this.depth--;
    }
  }

  private skipBlank(): void {
    for (;;) {
      const code = this.text.charCodeAt(this.position);
      if (code <= 32) {
        this.position++;
      } else if (code === 35 || code === 47) {
        COMMENT.lastIndex = this.position;
        if (!COMMENT.test(this.text)) return;
        this.position = COMMENT.lastIndex;
      } else return;
    }
  }

  private take(token: number, belongs: (code: number) => boolean): void {
    const start = this.position;
    do this.position++;
    while (belongs(this.text.charCodeAt(this.position)));
    this.token = token;
    this.name = this.text.slice(start, this.position);
  }

  /** A string that is not closed gives the empty text. */
  private takeString(): void {
    this.token = WKTToken.eString;
    this.name = '';
    let value = '';
    while (++this.position < this.text.length) {
      const character = this.text[this.position];
      if (character === '"') {
        this.position++;
        this.name = value;
        return;
      }
      value += character === '\\' ? this.takeEscaped() : character;
    }
  }

  private takeEscaped(): string {
    const character = this.text[++this.position];
    if (character !== 'u') return ESCAPED[character] ?? '';
    const digits = this.text.slice(this.position + 1, this.position + 5);
    if (digits.length < 4) return '';
    this.position += 4;
    return String.fromCharCode(Number.parseInt(digits.replace(/[^\da-f]/gi, '0'), 16));
  }
}
