/*
 * Answers the choices an installer makes one after another: system, type, brand, model. Systems
 * and types come from fixed lists, brands and models from `world.products`, where a product is
 * found by its device type and source together. Additions go into that same list, so the next
 * lookup shows them.
 */
import { dataItems, deviceSystems, deviceTypes, makers, type Product } from '../data/catalogue.ts';
import { Refusal } from '../envelope.ts';
import type { Handlers } from './types.ts';

export const catalogue = {
  makers: () => makers,

  // The system left out here has its types listed by `hardwareTypes` instead.
  deviceSystems: ({ deviceName = '' }) =>
    deviceSystems.filter(({ code, name }) => code !== '19000000' && name.includes(deviceName)),

  deviceTypes: ({ deviceTypePid, deviceName }) =>
    deviceTypes
      .filter(type => type.parentid === deviceTypePid && type.deviceTypeName.includes(deviceName))
      .map(({ deviceTypeCode, deviceTypeName }) => ({ id: deviceTypeCode, name: deviceTypeName })),

  // A type appears only if at least one product of this source exists for it.
  iotTypes: ({ sourceId, deviceTypeName }, { world }) =>
    deviceTypes.filter(
      type =>
        type.deviceTypeName.includes(deviceTypeName) &&
        world.products.some(each => isFor(each, type.deviceTypeCode, sourceId)),
    ),

  brands: ({ brand, deviceTypeId, sourceId }, { world }) =>
    brandsOf(world.products, deviceTypeId, sourceId, brand).map(each => ({ brand: each })),

  models: ({ brand, model, sourceId, deviceTypeId }, { world }) =>
    modelsOf(world.products, deviceTypeId, sourceId, brand, model),

  nonHostBrands: ({ brand, deviceTypeId }, { world }) =>
    brandsOf(world.products, deviceTypeId, '', brand),

  nonHostModels: ({ brand, model, deviceTypeId }, { world }) =>
    modelsOf(world.products, deviceTypeId, '', brand, model),

  // A new brand with its first model takes two calls: one without a model creates the brand with
  // an empty list, the next adds the model to it. Duplicates are judged within one type and
  // source, so another type may have a brand of the same name.
  addBrandOrModel({ brand, model, deviceTypeId, sourceId }, { world: { products } }) {
    const product = products.find(
      each => isFor(each, deviceTypeId, sourceId) && each.brand === brand,
    );
    if (!model) {
      if (product) throw new Refusal('该品牌已存在');
      products.push({ sourceId, deviceTypeId, brand, models: [] });
    } else {
      if (!product) throw new Refusal('品牌不存在');
      if (product.models.includes(model)) throw new Refusal('该型号已存在');
      product.models.push(model);
    }
  },

  dataItems: ({ deviceTypeId }) => ({ dataAcquisitionItem: dataItems[deviceTypeId] }),
} satisfies Partial<Handlers>;

const isFor = (product: Product, deviceTypeId: string, sourceId: string) =>
  product.deviceTypeId === deviceTypeId && product.sourceId === sourceId;

const brandsOf = (products: Product[], deviceTypeId: string, sourceId: string, text: string) =>
  products
    .filter(each => isFor(each, deviceTypeId, sourceId) && each.brand.includes(text))
    .map(({ brand }) => brand);

/**
 * The brand must match in full but the model only in part: "A1" finds both "A1" and "A10".
 */
const modelsOf = (
  products: Product[],
  deviceTypeId: string,
  sourceId: string,
  brand: string,
  text: string,
) =>
  products
    .filter(each => isFor(each, deviceTypeId, sourceId) && each.brand === brand)
    .flatMap(({ models }) => models.filter(model => model.includes(text)));
