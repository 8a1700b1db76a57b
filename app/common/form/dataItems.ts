import { computed, ref } from 'vue';
import { type DataItem, endpoints } from '../../services/index.ts';
import type { Feedback } from '../feedback.ts';
import { lookUp, useKnown } from '../known.ts';
import type { Check } from './checks.ts';

/** A data item with what the installer has given for it; a choice holds its code. */
export interface DataField extends DataItem {
  text?: string;
}

export const isChoice = ({ choice }: DataItem) => Boolean(choice?.length);

/** Stands for a missing value, as placeholder and as message. */
export const hintOf = ({ title, lable }: DataItem) => title || `请输入${lable}`;

/**
 * The fields that a device type asks for besides those that every device has. `stored` gives what a
 * record holds for them.
 */
export function useDataItems(typeId: () => string, stored?: () => Record<string, unknown>) {
  const fields = ref<DataField[]>([]);
  const known = useKnown(typeId, getDeviceTypeData, loadDataItem);
  const shown = computed(() => (known.value ? fields.value : []));
  // Choices always have a value, so they stand with what must be filled.
  const isRequired = (field: DataField) => field.required === '1' || isChoice(field);

  async function getDeviceTypeData(deviceTypeId: string, feedback: Partial<Feedback>) {
    const options = { ...feedback, failure: 'plain' } as const;
    const found = await lookUp(endpoints.dataItems, { deviceTypeId }, options);
    return found && (found.dataAcquisitionItem ?? null);
  }

  function loadDataItem(items: DataItem[]) {
    const values = stored?.();
    fields.value = items.map(item => {
      const value = values?.[item.value];
      if (!isChoice(item)) return { ...item, text: String(value ?? '') };
      // What a record doesn't hold is only sent once it is chosen.
      const chosen = values ? item.choice?.find(({ code }) => code === value) : item.choice?.[0];
      return { ...item, text: chosen?.code };
    });
  }

  /** What must be filled. */
  const checks = () =>
    shown.value
      .filter(field => field.required === '1' && !isChoice(field))
      .map((field): Check => [!field.text, hintOf(field)]);

  /** The values to send, by their keys. */
  function values(): Record<string, string> {
    const given = [
      ...shown.value.filter(field => !isChoice(field) && field.text),
      ...shown.value.filter(field => isChoice(field) && field.text !== undefined),
    ];
    return Object.fromEntries(given.map(({ value, text = '' }) => [value, text]));
  }

  return {
    isMissing: known.isMissing,
    ask: known.ask,
    /** All fields, with what was given for them. */
    fields,
    required: computed(() => shown.value.filter(isRequired)),
    optional: computed(() => shown.value.filter(field => !isRequired(field))),
    checks,
    values,
  };
}

/** A channel number that doesn't begin with 0 has at most two digits. */
export const channelDigits = (text: string) => (/^[1-9]\d\d$/.test(text) ? text.slice(0, 2) : text);
