import { computed, ref } from 'vue';
import { type DataItem, endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { fail } from '../feedback.ts';

/** A data item with what the installer has given for it; a choice holds its code. */
export interface DataField extends DataItem {
  text?: string;
}

export const isChoice = ({ choice }: DataItem) => Boolean(choice?.length);

/** Stands for a missing value, as placeholder and as message. */
export const hintOf = ({ title, lable }: DataItem) => title || `请输入${lable}`;

/** The fields that a device type asks for besides those that every device has. */
export function useDataItems() {
  const fields = ref<DataField[]>([]);
  // Choices always have a value, so they stand with what must be filled.
  const isRequired = (field: DataField) => field.required === '1' || isChoice(field);

  /** Takes the fields of another type; `values` are what a record holds for them. */
  async function getDeviceTypeData(deviceTypeId: string, values?: Record<string, unknown>) {
    const answer = await call(
      endpoints.dataItems,
      { deviceTypeId },
      { waiting: 'nothing', failure: 'plain', noAnswer: undefined, newest: 'dataItems' },
    );
    if (answer) loadDataItem(answer.data?.dataAcquisitionItem ?? [], values);
  }

  function loadDataItem(items: DataItem[], values?: Record<string, unknown>) {
    fields.value = items.map(item => {
      const value = values?.[item.value];
      if (!isChoice(item)) return { ...item, text: String(value ?? '') };
      // What a record doesn't hold is only sent once it is chosen.
      const chosen = values ? item.choice?.find(({ code }) => code === value) : item.choice?.[0];
      return { ...item, text: chosen?.code };
    });
  }

  /** The values to send, by their keys; nothing when a required one is missing, which is said then. */
  function collect(): Record<string, string> | undefined {
    const free = fields.value.filter(field => !isChoice(field));
    const missing = free.find(({ required, text }) => required === '1' && !text);
    if (missing) {
      fail(hintOf(missing));
      return;
    }
    const given = [
      ...free.filter(({ text }) => text),
      ...fields.value.filter(field => isChoice(field) && field.text !== undefined),
    ];
    return Object.fromEntries(given.map(({ value, text = '' }) => [value, text]));
  }

  return {
    required: computed(() => fields.value.filter(isRequired)),
    optional: computed(() => fields.value.filter(field => !isRequired(field))),
    getDeviceTypeData,
    collect,
  };
}

/** A channel number that doesn't begin with 0 has at most two digits. */
export const channelDigits = (text: string) => (/^[1-9]\d\d$/.test(text) ? text.slice(0, 2) : text);
