/**
 * The pages of the app, as tables: from them the build makes one HTML file for each page.
 * Every page runs in a script context of its own.
 */
export interface Room {
  /** Windows that are a header, a title, a back arrow and a frame below. */
  windows?: WindowPage[];
  /** Pages with a component of their own, by packaged path; the component is `<room>/<base name>.vue`. */
  pages?: (string | ComponentPage)[];
}

/** A page that shares its component with others, which differ in their properties. */
export interface ComponentPage {
  page: string;
  /** Name of the component in the room's folder. */
  component: string;
  props?: Record<string, unknown>;
}

export interface WindowPage {
  /** Packaged path of the page, such as `iotInstall/iotIndexWin`. */
  page: string;
  title: string | FromParam;
  /** Packaged path of the frame's page; by default the window's with `Frm` in place of `Win`. */
  frame?: string;
  /**
   * What the back arrow and the back key do before the window closes. `key`: there is no arrow, only
   * the back key; `none`: neither, the frame alone leads on.
   */
  back?: 'none' | 'key' | Back;
  /** Whether the frame gives way at its ends; it does unless told otherwise. */
  bounces?: boolean;
  /** Values that the frame finds in its page parameter where the opener left them out. */
  defaults?: Record<string, unknown>;
}

/** A text that stands in a field of the window's page parameter. */
export interface FromParam {
  param: string;
}

export interface Back {
  /** Runs a function that another frame offers. */
  run?: {
    window: string | FromParam;
    frame: string | FromParam;
    function: string;
    argument?: unknown;
  };
  /** Sends an app event. */
  event?: string;
}

export const baseName = (page: string) => page.slice(page.lastIndexOf('/') + 1);

export const framePage = ({ page, frame }: WindowPage) => frame ?? page.replace(/Win$/, 'Frm');
