/** The system of fire extinguishers; several are registered at once. */
export const EXTINGUISHERS = '18000000';

/** The type of device beside which an extinguisher usually hangs. */
export const INDOOR_HYDRANT = '06010000';
