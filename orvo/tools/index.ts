/** Commands and map tools. */

export { Command } from './command';
export { CommandBase, ToolBase } from './command-base';
export { CommandManager } from './command-manager';
export { CommandNotify } from './command-notify';
export { IProgress, IPromptBox, IShowView } from './host';
export { NoopTool, PageLayoutTool, Tool } from './tool';
