import { reactive } from 'vue';
import {
  type BrandModelMode,
  type BrandModelPick,
  openWindow,
  type Taker,
} from '../../contracts/index.ts';
import { Dao, eqmDao } from '../dao.ts';

export interface ModelsOptions {
  caller: Taker<'reloadBrandAndModel' | 'newBrandAndModelReload'>;
  /** The maker whose types, brands and models are offered; devices without a host have none. */
  sourceId?: () => string;
  /** Which fields a single candidate fills in by itself. */
  fills: ('brand' | 'model')[];
  /** A brand that was just created keeps the model that stands there. */
  keepsModel?: boolean;
}

/** What to take from a list that offers several. */
export interface Preference {
  brand?: string;
  model?: string;
}

/** Type, brand and model of a device: each is chosen among those of the one before. */
export function useModels({ caller, sourceId, fills, keepsModel }: ModelsOptions) {
  const models = reactive({ typeId: '', typeName: '', brand: '', model: '' });
  const modes: Record<'brand' | 'model', BrandModelMode> = sourceId
    ? { brand: 'brand', model: 'model' }
    : { brand: 'hostBrand', model: 'hotstModel' };

  async function takeType(typeId: string, typeName: string, preference?: Preference) {
    Object.assign(models, { typeId, typeName: typeName ?? '', brand: '', model: '' });
    if (!fills.includes('brand') || !typeId) return;
    const brand = choose(await findBrands(typeId), preference?.brand);
    if (brand && models.typeId === typeId && !models.brand) await takeBrand(brand, preference);
  }

  async function takeBrand(brand: string, preference?: Preference, shown = '') {
    const { typeId } = models;
    Object.assign(models, { brand, model: shown });
    if (!fills.includes('model') || !brand) return;
    const model = choose(await findModels(brand, typeId), preference?.model);
    const untouched = models.typeId === typeId && models.brand === brand && models.model === shown;
    if (model && untouched) models.model = model;
  }

  async function findBrands(typeId: string) {
    if (sourceId) {
      return (await eqmDao.findBranddateList(sourceId(), typeId)).map(row => row.brand);
    }
    const pick = await Dao.findNonHostBrandByLike(typeId);
    return pick ? [pick.data] : [];
  }

  async function findModels(brand: string, typeId: string) {
    if (sourceId) return eqmDao.findDeviceType(brand, sourceId(), typeId);
    const pick = await Dao.findModelLikedateList(brand, typeId);
    return pick ? [pick.data] : [];
  }

  function reloadBrandAndModel({ type, data }: BrandModelPick) {
    // Some rows of the service have no text.
    const text = String(data ?? '');
    if (type === modes.brand) takeBrand(text);
    if (type === modes.model) models.model = text;
  }

  function newBrandAndModelReload(pick: BrandModelPick) {
    if (keepsModel && pick.type === modes.brand) takeBrand(pick.data, undefined, models.model);
    else reloadBrandAndModel(pick);
  }

  function pickBrand() {
    if (models.typeId) search('brand', models.model);
  }

  function pickModel() {
    if (models.typeId && models.brand) search('model', models.brand);
  }

  function search(what: 'brand' | 'model', data: string) {
    if (sourceId && !sourceId()) return;
    openWindow('hostEqmSearchWin', {
      type: modes[what],
      data,
      deviceTypeId: models.typeId,
      sourceId: sourceId?.() ?? '',
      ...caller,
    });
  }

  return {
    models,
    takeType,
    pickBrand,
    pickModel,
    offers: { reloadBrandAndModel, newBrandAndModelReload },
  };
}

const choose = (candidates: string[], preferred?: string) =>
  candidates.length === 1 ? candidates[0] : candidates.find(text => text === preferred);
