/*
 * Checks which device types keep a value that was set before the type.
 */
import { expect, it } from 'vitest';
import { nextTick, ref } from 'vue';
import { useAirSwitch } from './airSwitch.ts';

it('keeps a remembered value for an electrical-fire monitor alone', async () => {
  const typeId = ref('');
  const airSwitch = useAirSwitch(() => typeId.value);
  for (const [type, value] of [
    ['19050000', '63'],
    ['19210000', ''],
  ]) {
    typeId.value = '';
    // Lets the watcher handle the empty type before '63' is set.
    await nextTick();
    airSwitch.value = '63';
    typeId.value = type;
    await nextTick();
    expect(airSwitch.value).toBe(value);
  }
});
