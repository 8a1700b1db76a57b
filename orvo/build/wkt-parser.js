// The geometry library writes well-known text in its messages only, by a method that needs no parser.
export default class {}
