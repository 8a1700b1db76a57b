import type { Centre } from '../services/index.ts';

export interface ShellWindows {
  userAgreement: { name: 'test' };
  privacyPolicy: { name: 'test' };
  childCentreWin: Centre[];
  home: undefined | 1;
}

export interface ShellFrames {
  /** The tab "设备安装/登记" of the home window. */
  eqmInstallFrm: ComesBack;
}

/** A page that result pages and editors lead back to. */
export interface ComesBack {
  reload(flag?: number): void;
  succReload(): void;
}

export interface ShellEvents {
  /** Something was taken, or may have been, of which no open page knows: lists that show it ask again. */
  taken: undefined;
  /** Records were looked at: the home window asks again whether failed ones exist. */
  auditFailedCount: undefined;
}
