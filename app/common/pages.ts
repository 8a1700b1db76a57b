import type { Events, Frames, WindowParams } from '../contracts/index.ts';

/**
 * The pages of the app, as tables: from them the build makes one HTML file for each page.
 * Every page runs in a script context of its own.
 */
export interface Room {
  /** Windows that are a header, a title, a back arrow and a frame below. */
  readonly windows?: readonly WindowPage[];
  /**
   * Pages with a component of their own, by packaged path: the component's name in the room's folder, or
   * its path from the `app` folder; or the name of a script (`.ts`) that shows the page by itself.
   */
  readonly pages?: Readonly<Record<string, string | ComponentPage>>;
}

/** A page whose component needs to be told something, or whose window has another name. */
export interface ComponentPage {
  readonly component: string;
  /** For components that several pages share. */
  readonly props?: Readonly<Record<string, unknown>>;
  /** The window's name, when it isn't the page's own. */
  readonly window?: string;
}

export interface WindowPage {
  /** Packaged path of the page, such as `iotInstall/iotIndexWin`; its last part is the window's name. */
  readonly page: string;
  readonly title: Title;
  /** Packaged path of the frame's page; by default the window's with `Frm` at its end, in place of `Win`. */
  readonly frame?: string;
  /**
   * What the back arrow and the back key do before the window closes. `key`: there is no arrow, only
   * the back key; `none`: neither, the frame alone leads on.
   */
  readonly back?: 'none' | 'key' | Back;
  /** Whether the frame gives way at its ends; it does unless told otherwise. */
  readonly bounces?: boolean;
  /** Whether a swipe from the left edge goes back; it does unless told otherwise. */
  readonly swipeBack?: boolean;
  /** Values that the frame finds in its page parameter where the opener left them out. */
  readonly defaults?: Readonly<Record<string, unknown>>;
}

/** A text, fields of the page parameter one after another, or the title that a field's value stands for. */
export type Title =
  | string
  | FromParam
  | readonly FromParam[]
  | { readonly by: string; readonly titles: Readonly<Record<string, Title>> };

/** A text that stands in a field of the window's page parameter. */
export interface FromParam {
  readonly param: string;
}

export interface Back {
  /** Runs a function that another frame offers. */
  readonly run?: {
    /** Both stand in the page parameter when the page to go back to differs. */
    readonly window: string | FromParam;
    readonly frame: string | FromParam;
    readonly function: string;
    readonly argument?: unknown;
  };
  /** Sends an app event. */
  readonly event?: string;
  /** Closes all windows above this one, not only the own. */
  readonly to?: FromParam;
}

/** A back arrow that first runs a function of another page. */
export const runs = <Frame extends keyof Frames, Name extends keyof Frames[Frame] & string>(
  window: keyof WindowParams,
  frame: Frame,
  name: Name,
  ...[argument]: Frames[Frame][Name] extends (...args: infer Args) => void ? Args : never
): Back => ({ run: { window, frame, function: name, argument } });

/** A back arrow that first runs a function of the page that opened the window, as its `Taker` names it. */
export const runsInOpener = (name: 'updateReload' | 'reload'): Back => ({
  run: { window: { param: 'name' }, frame: { param: 'frameName' }, function: name },
});

/** A back arrow that first tells all pages of something. */
export const sends = (event: keyof Events): Back => ({ event });

export const baseName = (page: string) => page.slice(page.lastIndexOf('/') + 1);

export const framePage = ({ page, frame }: WindowPage) => frame ?? page.replace(/(Win)?$/, 'Frm');
