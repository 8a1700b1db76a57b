/**
 * What a page of the app may ask of the platform that runs it. Every page has a bridge of its own:
 * "own window" and "own page" below are those of the page that calls. A page that closes is gone for
 * all others at once, and its open questions are never answered; its requests still call back.
 *
 * Every page finds the height of the phone's status bar and home bar in the style values
 * `--safe-top` and `--safe-bottom` of its root element.
 */
export interface Bridge {
  /** The phone's system; browsers on other machines count as Android. */
  readonly system: 'ios' | 'android';
  /** The window that holds this page, and the frame when the page runs in one. */
  readonly windowName: string;
  readonly frameName?: string;
  /** What the opener handed over, as a copy; undefined when it gave nothing. */
  readonly pageParam: unknown;
  /** Whether this page was closed; its script goes on for requests that still call back. */
  readonly closed: boolean;

  // Windows and frames
  /**
   * Opens a window above the own one, and does nothing when another came to lie there meanwhile. One of
   * the same name that is open already comes to the top instead.
   */
  openWindow(window: WindowRequest): void;
  /** Closes the named window, or the own one. The root window stays. */
  closeWindow(name?: string): void;
  /** Closes every window above the named one; does nothing when there is none of that name. */
  closeToWindow(name: string): void;
  /** Opens a frame in the own window; one of the same name that is open already comes to the front instead. */
  openFrame(frame: FrameRequest): void;
  /** Closes a frame of the own window, or the frame that this page is. */
  closeFrame(name?: string): void;
  /** Opens frames that share one place, of which one shows; each loads when it is first shown. */
  openFrameGroup(group: FrameGroupRequest, onShow?: (index: number) => void): void;
  showInFrameGroup(name: string, index: number): void;
  closeFrameGroup(name: string): void;
  /**
   * Calls a global function of another page with a copy of one JSON value. Harmless when the window,
   * the frame or the function is missing. Without a frame, the window's own page is meant.
   */
  run(target: { window: string; frame?: string }, functionName: string, argument?: unknown): void;

  // Events; each listener gets a copy of the extra value, and goes away with its page.
  /** Sends an app event to every open page that listens, the sender's own included. */
  sendEvent(name: string, extra?: unknown): void;
  onEvent(name: string, listener: (extra: unknown) => void): void;
  /** The phone's back key (browser: back button and Escape), given to the front page of the top window that listens. A window where none does is closed by it. */
  onBackKey(listener: () => void): void;
  /** The own page was scrolled to within `threshold` pixels of its end. */
  onScrollToBottom(threshold: number, listener: () => void): void;
  /** Gives the own page a pull-down refresh header; the header turns until `endRefresh`. */
  onPullDown(texts: { pulling: string; ready: string }, listener: () => void): void;
  endRefresh(): void;

  // Back end
  /** Calls back once: with the answer, or with nothing when none came or it was not what was asked for. */
  request(request: HttpRequest, callback: (answer: unknown) => void): void;
  /** Gives up the own page's pending requests of this tag; their callbacks never run. */
  cancelRequests(tag: string): void;

  // Storage
  readonly store: KeyValueStore;
  /** For secrets: what is kept here can't be read from the store's files. A phone that can't protect them keeps none. */
  readonly protectedStore: ProtectedStore;
  /** Text of a packaged file, by its `widget://` address; nothing when there is none. */
  readFile(address: string): Promise<string | undefined>;
  /** Where the page finds a packaged file (a picture, a script), by its `widget://` address. */
  resolve(address: string): string;
  /** Forgets what pages keep of earlier answers and pictures. The package itself stays. */
  clearCache(): Promise<void>;

  // What the phone shows. Every page has one toast; showing another replaces it. A page that was closed
  // can still say how something ended. That something loads shows only while its window is in front.
  showToast(toast: Toast): void;
  hideToast(): void;
  /** A short message at the lower edge of the screen. */
  showMessage(text: string): void;
  /** A progress box that takes all taps until it is hidden. */
  showProgress(title: string, text?: string): void;
  hideProgress(): void;
  alert(text: string): Promise<void>;
  /** Gives the index of the button tapped. The last one is red when it destroys something. */
  ask(question: {
    title?: string;
    message: string;
    buttons: string[];
    destroys?: boolean;
  }): Promise<number>;
  /** Gives the index of the entry tapped; nothing when cancelled. */
  choose(sheet: { title?: string; cancel: string; entries: string[] }): Promise<number | undefined>;
  pickDate(picker: DatePicker): Promise<PickedDate | undefined>;

  // The phone
  /**
   * A photo as a local address that `request` can send and a picture element can show; nothing when
   * cancelled. The address holds as long as the own page.
   */
  pickPhoto(source: 'camera' | 'library'): Promise<string | undefined>;
  readonly scanner: Scanner;
  readonly photoViewer: PhotoViewer;
  readonly push: Push;
  readonly permissions: Permissions;
  /** Sends the app to the background. */
  toLauncher(): void;
  /** Ends the app without asking. */
  closeApp(): void;
}

export interface WindowRequest {
  name: string;
  /** Path of the page, from the widget's `html` folder, without ending: `iotInstall/iotIndexWin`. */
  page: string;
  pageParam?: unknown;
  bounces?: boolean;
  /** Whether a swipe from the left edge does what the back key does; it does unless told otherwise. */
  swipeBack?: boolean;
}

export interface FrameRequest {
  name: string;
  page: string;
  pageParam?: unknown;
  /** Pixels from the window's edges; `height` and `width` win over the opposite margins. */
  place?: FramePlace;
  background?: string;
  bounces?: boolean;
}

export interface FramePlace {
  top?: number;
  left?: number;
  right?: number;
  bottom?: number;
  width?: number;
  height?: number;
}

export interface FrameGroupRequest {
  name: string;
  frames: Pick<FrameRequest, 'name' | 'page' | 'pageParam' | 'bounces'>[];
  place?: FramePlace;
  /** The frame shown first. */
  index?: number;
  /** Whether a sideways swipe changes the frame. */
  swipe?: boolean;
}

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  /** Sent in this order; a field without a value is left out. GET: in the address. */
  fields?: Record<string, FieldValue>;
  /** Local address of a file, sent under the name `file`; the empty text sends an empty file part. */
  file?: string;
  answer?: 'json' | 'text';
  tag?: string;
  /** Seconds. */
  timeout?: number;
}

export type FieldValue = string | number | boolean | null | undefined;

export interface KeyValueStore {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
}

export interface ProtectedStore {
  get(key: string): Promise<string | undefined>;
  set(key: string, value: string): Promise<void>;
}

export interface Toast {
  /** The mark beside the text; a plain toast has none. */
  kind: 'loading' | 'success' | 'fail' | 'plain';
  title: string;
  /** Milliseconds; 2000 unless told otherwise. A loading toast stays until it is hidden. */
  duration?: number;
  /** Stays longer than that, until the screen is touched; the touch does what it was meant for. */
  untilTouched?: boolean;
}

export interface DatePicker {
  title: string;
  /** `yyyy-mm-dd hh:mm`; hours and minutes may come without a leading zero. */
  min?: string;
  max?: string;
  start?: string;
}

export interface PickedDate {
  year: number;
  month: number;
  day: number;
}

/** What the scanner module `FNScanner` answers; nothing when it couldn't be opened. */
export interface Scan {
  eventType: 'success' | 'cancel' | 'fail';
  content?: string;
}

export interface Scanner {
  open(options: { album: boolean; frame: boolean }): Promise<Scan | undefined>;
}

/** The module `UIPhotoViewer`: pictures over the whole window, under frames that open later. */
export interface PhotoViewer {
  open(view: {
    pictures: string[];
    background: string;
    onTap?: () => void;
    /** However it is closed, by the back key too. */
    onClose?: () => void;
  }): void;
  close(): void;
}

/** The module `aliPush`. */
export interface Push {
  deviceId(): Promise<string | undefined>;
  onMessage(listener: (summary: string) => void): void;
}

export interface Permissions {
  /** Whether it is granted, as far as is known without asking. */
  has(permission: Permission): boolean;
  /** Asks the user; gives whether all are granted now. */
  request(permissions: Permission[]): Promise<boolean>;
}

export type Permission =
  | 'calendar'
  | 'camera'
  | 'contacts'
  | 'location'
  | 'microphone'
  | 'phone'
  | 'sensor'
  | 'sms'
  | 'storage'
  | 'photos';
