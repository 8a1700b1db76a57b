/** Code of the fire-alarm host system; its types are those of devices on a control host. */
export const HOST_SYSTEM = '02000000';
