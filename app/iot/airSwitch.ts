import { computed, reactive, ref, watch } from 'vue';

/** The electrical-fire monitor, the one type that is registered with the rating of its air switch. */
const MONITOR = '19050000';

/**
 * The air-switch value of a device, and what its second photo shall show. A record's `stored` value
 * fills the field whenever it begins to show; without one, the field keeps what was typed.
 */
export function useAirSwitch(typeId: () => string, stored?: () => string) {
  const shown = computed(() => typeId() === MONITOR);
  const value = ref('');
  // A remembered value is there before the first type: when that one has no air switch, it goes, too.
  watch(typeId, () => {
    value.value = shown.value ? (stored?.() ?? value.value) : '';
  });
  const photoHint = computed(() => {
    if (shown.value) {
      return '请拍摄电气火灾设备安装处配电箱空开的额定电流照片，确保电流值清晰可见（必须上传）。';
    }
    // An editor only knows what to ask for once its record is there.
    return stored && !typeId() ? '设备安装位置照片。' : '请拍摄设备安装位置照片。';
  });
  return reactive({ shown, value, photoHint });
}

/** At most four digits. */
export const airSwitchDigits = (text: string) => text.replace(/\D/g, '').slice(0, 4);
