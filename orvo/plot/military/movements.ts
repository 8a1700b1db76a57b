/** Movement lines with a sign on the way. */

export {};
