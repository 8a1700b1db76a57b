/** Lines, polygons and rectangles. */

export {};
