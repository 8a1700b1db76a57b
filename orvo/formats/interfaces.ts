import { interfaceOf } from '../core/interface-of';

/** Reads tables of places. */
export class ICsvFormat extends interfaceOf('fromCsv', 'toCsv') {}

/** Writes and reads features as GML 3. */
export class IGMLFormat extends interfaceOf('toGML', 'fromGML') {}
