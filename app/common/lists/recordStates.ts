import { computed, reactive } from 'vue';
import { sendEvent } from '../../contracts/index.ts';
import type { RecordStatus } from '../../services/index.ts';
import type { CallOptions } from '../call.ts';
import { Dao } from '../dao.ts';

export const NOT_SYNCED = 0;
export const SYNCED = 1;
export const AUDIT_FAILED = 2;

/** In the order of their tabs. */
const states: RecordStatus[] = [NOT_SYNCED, AUDIT_FAILED, SYNCED];

/** Whether a record is in one of these states; in any other it isn't for installers. */
export const hasTab = ({ recordStatus }: { recordStatus: RecordStatus }) =>
  states.includes(recordStatus);

/**
 * The state in which a list shows its install records, and whether any of them failed their audit, which
 * the records hub is told, too. Kinds: 1 regular devices, 2 tags, 3 videos. `StateTabs` switches.
 */
export function useRecordStates(kind: 1 | 2 | 3) {
  const state = reactive({
    tab: 0,
    status: computed((): RecordStatus => states[state.tab] ?? NOT_SYNCED),
    anyFailed: false,
  });

  /**
   * Goes with each question for the records, with the same options. Not with one that nobody waits for:
   * home counts then, too, and the installer's next question would have to wait for all of them.
   */
  async function auditFailedCount({ waiting }: CallOptions = {}) {
    if (waiting === 'nothing') return;
    const flag = await Dao.auditFailedCount(kind);
    if (flag === undefined) return;
    state.anyFailed = flag;
    sendEvent('auidot', { type: (kind - 1) as 0 | 1 | 2, flag });
  }

  return { state, auditFailedCount };
}
