import { reactive } from 'vue';

/** The electrical-fire monitor, the one type that is registered with the rating of its air switch. */
const MONITOR = '19050000';

/**
 * The air-switch value of a device, and what its second photo shall show. A record's `stored` value
 * fills the field whenever it shows; without one, the field keeps what was typed.
 */
export function useAirSwitch(stored?: () => string) {
  const airSwitch = reactive({
    shown: false,
    value: '',
    photoHint: '请拍摄设备安装位置照片。',
    apply(typeId: string) {
      this.shown = typeId === MONITOR;
      this.value = this.shown ? (stored?.() ?? this.value) : '';
      this.photoHint = this.shown
        ? '请拍摄电气火灾设备安装处配电箱空开的额定电流照片，确保电流值清晰可见（必须上传）。'
        : '请拍摄设备安装位置照片。';
    },
  });
  return airSwitch;
}

/** At most four digits. */
export const airSwitchDigits = (text: string) => text.replace(/\D/g, '').slice(0, 4);
