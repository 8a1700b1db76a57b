import type { AjaxHttp } from '../../web/ajax-http.older';
import type * as meetings from '../../web/meetings';
import type { IdentifyService } from '../../web/tiles/identify-service';
import '../sdk';

/** The older build as global `orvo`, with what it publishes elsewhere than the current one, or alone. */
export type OlderSdk = typeof orvo & {
  cmds: typeof orvo.basic & typeof orvo.analyst;
  commu: { AjaxHttp: typeof AjaxHttp };
  cont: typeof meetings;
  iden: { IdentifyService: typeof IdentifyService };
  lang: typeof orvo.core;
  models: typeof orvo.them;
};
