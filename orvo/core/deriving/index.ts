/** How hosts get the classes, and derive their own. */

export { ClassUtil } from './class-util';
export { DefineProperties } from './define-properties';
