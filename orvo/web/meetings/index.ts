/** Meetings over the real-time hub. */

export {};
