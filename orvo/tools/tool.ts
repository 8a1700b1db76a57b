import { lastBase, mix } from '../core/mix';
import { Command } from './command';
import { ToolBase } from './command-base';
import type { CommandContext, Surface } from './host';

export interface ToolOptions {
  /** Under which the host registers the tool. */
  id?: string;
  /** By its name in CSS. */
  cursor?: string;
}

/** @param name the member of the context that the tools work on */
/* @__NO_SIDE_EFFECTS__ */
function toolOf(name: 'map' | 'pageLayout') {
  /** One for all these tools: that of the context that was handed out last. */
  let surface: Surface;

  return class extends mix(ToolBase, Command) {
    static readonly [lastBase] = Command;
    cursor: string;

    constructor(options: ToolOptions = {}) {
      super(options);
      this.cursor = options.cursor ?? 'pointer';
    }

    override onCreate(context: CommandContext) {
      super.onCreate(context);
      surface = context[name];
    }

    /** Gets the pointer and the keys from now on. */
    override onClick(_arg?: unknown) {
      surface.currentTool(this);
      this.setCursor(this.cursor);
      this.checked = true;
    }

    override deactivate() {
      this.checked = false;
    }

    setCursor(cursor?: string) {
      surface.setCursor(cursor);
    }
  };
}

/** A command that, once run, gets the pointer and the keys of the map until another one does. */
export class Tool extends toolOf('map') {}

/** The same on the page layout. */
export class PageLayoutTool extends toolOf('pageLayout') {}

/** Ignores everything. Tools that are done run it by the name "NoopTool". */
export class NoopTool extends Tool {}
