/** How elements become features of the engine, and how those show selection and editing. */

export { AddElement } from './add-element';
export { HighlightElement } from './highlight-element';
export { HighlightGeometry } from './highlight-geometry';
export { RemoveElement } from './remove-element';
export { SelectEditElement } from './select-edit-element';
export { SelectElement } from './select-element';
export { UnselectEditElement } from './unselect-edit-element';
export { UpdateElement } from './update-element';
