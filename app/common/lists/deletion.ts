import { bridge } from 'platform';
import { reactive } from 'vue';
import { succeed } from '../feedback.ts';

export interface DeletionQuestion {
  message: string;
  /** Text of the button that goes on. */
  confirm: string;
}

/** How the tabs of the records hub ask before they delete a record, and what they say when it fails. */
export const recordDeletion = {
  message: '该设备记录将从线上数据库清除,是否确认继续操作？',
  confirm: '确认删除',
  feedback: { refused: '删除失败' },
};

/** Deletes rows of a list after a question, each by itself: a slow one holds up no other. */
export function useDeletion() {
  const running = reactive(new Set<string>());

  /** Gives whether the row was deleted; `deletion` says itself why it failed. */
  async function remove(
    id: string,
    { message, confirm }: DeletionQuestion,
    deletion: () => Promise<unknown>,
  ): Promise<boolean> {
    const question = { title: '提示', message, buttons: ['取消', confirm], destroys: true };
    if (running.has(id) || (await bridge.ask(question)) !== 1) return false;
    running.add(id);
    const deleted = await deletion();
    running.delete(id);
    if (deleted) succeed('删除成功');
    return Boolean(deleted);
  }

  return { remove, isRemoving: (id: string) => running.has(id) };
}
