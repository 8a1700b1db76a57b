import { reactive } from 'vue';
import { openWindow, type Taker } from '../../contracts/index.ts';
import type { DeviceSystem, DeviceType } from '../../services/index.ts';
import { Dao } from '../dao.ts';
import { type ModelsOptions, useModels } from './models.ts';

export interface SystemsOptions {
  caller: ModelsOptions['caller'] & Taker<'systemChangeRolad' | 'typeChangeRolad'>;
}

/**
 * System, type, brand and model of a device without a host: each is chosen among those of the one
 * before, and fills itself in where there is no choice.
 */
export function useSystems({ caller }: SystemsOptions) {
  const system = reactive({ id: '', name: '' });
  const { models, takeType, offers, ...choice } = useModels({
    caller,
    fills: ['brand', 'model'],
    keepsModel: true,
  });

  async function systemChangeRolad({ code, name }: DeviceSystem) {
    Object.assign(system, { id: code, name });
    takeType('', '');
    const type = await Dao.getDeviceTypeChildren(code);
    if (type && system.id === code && !models.typeId) typeChangeRolad(type);
  }

  function typeChangeRolad({ id, name }: DeviceType) {
    // Also when it is the same type again, what depends on it begins anew.
    takeType('', '');
    takeType(id, name);
  }

  const pickSystem = () => openWindow('eqmSysSearchWin', { type: 'eqmSys', ...caller });

  function pickType() {
    if (!system.id) return;
    openWindow('eqmSysSearchWin', { type: 'eqmType', deviceTypePid: system.id, ...caller });
  }

  return {
    system,
    models,
    takeType,
    ...choice,
    pickSystem,
    pickType,
    offers: { ...offers, systemChangeRolad, typeChangeRolad },
  };
}
