export { createBackend } from './server.ts';
