import { login } from './login.ts';
import { places } from './places.ts';

export const handlers = { ...login, ...places };
