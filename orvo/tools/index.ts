/** Commands and map tools. */

export { Command } from './command';
export { CommandBase, ToolBase } from './command-base';
export { CommandManager } from './command-manager';
export { CommandNotify } from './command-notify';
export * from './commands';
export * from './drawing';
export * from './features';
export { IProgress, IPromptBox, IShowView } from './host';
export * from './identify';
export * from './network';
export * from './places';
export * from './selection';
export * from './thematic';
export { NoopTool, PageLayoutTool, Tool } from './tool';
