export { backendMiddleware, createBackend } from './server.ts';
