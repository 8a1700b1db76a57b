/** Each element has a place of its own there. */
export { ShapeConvertor as OutlineConvertor } from './shape-convertor';
