import { bridge } from 'platform';
import { computed, reactive } from 'vue';
import { call } from '../common/call.ts';
import { type Feedback, fail, tell } from '../common/feedback.ts';
import type { Check } from '../common/form/checks.ts';
import { type Needed, useKnown } from '../common/known.ts';
import { scan } from '../common/scan.ts';
import { endpoints, type TagModel } from '../services/index.ts';

const NO_MODEL = '请选择蓝牙标签';

/**
 * A tag's model, and its ID, typed or scanned: letters and digits, as many as the model has. A form that
 * `waits` for the models says so, and why they don't come.
 */
export function useTagId(
  modelType: 1 | 2,
  onModels: (models: TagModel[]) => void,
  { waits = false } = {},
) {
  const models = useKnown(() => String(modelType), findModels, onModels);
  const tag = reactive({
    id: '',
    modelId: '',
    model: computed((): TagModel | undefined => models.value?.find(({ id }) => id === tag.modelId)),
  });

  async function findModels(type: string, feedback: Partial<Feedback>) {
    const options = { ...(!waits && feedback), failure: 'plain' } as const;
    const answer = await call(endpoints.tagModels, { type: Number(type) }, options);
    return answer && (answer.data ?? null);
  }

  /** No tag goes without a model: while there is none to choose, each tap asks for them. */
  const choice: Needed = {
    isMissing: () => !models.value?.length,
    async ask() {
      if (!(await models.ask())) return false;
      if (choice.isMissing()) tell(NO_MODEL);
      return !choice.isMissing();
    },
  };

  /** While no model says how long an ID is, none is wrong. */
  const isWrong = (id: string) =>
    tag.model !== undefined && !(/^[A-Za-z0-9]+$/.test(id) && id.length === tag.model.length);

  /** Says what is wrong with an ID. Gives whether something is. */
  function refuse(id: string) {
    if (isWrong(id)) fail(`请输入大小写字母或数字一共${tag.model?.length}位`, 3000);
    return isWrong(id);
  }

  async function openScanner() {
    const scanned = await scan();
    if (scanned !== undefined && !refuse(scanned)) tag.id = scanned;
  }

  const checks = (hint: string): Check[] => [
    [!tag.model, NO_MODEL],
    [isWrong(tag.id), `${hint}${tag.model?.length}位`, bridge.alert],
  ];

  return { models, choice, tag, blur: () => refuse(tag.id), openScanner, checks };
}

export type TagId = ReturnType<typeof useTagId>;
