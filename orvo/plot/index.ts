/** The plot framework, its plane geometry, and the plot symbols by family. */

export {};
