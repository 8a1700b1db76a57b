/*
 * Checks what `LayerCreator` makes of descriptions, with one creator, map and symbol table shared
 * by all tests. `createLayer` writes into the description it gets, so some checks look at that
 * object rather than at the layer.
 */
import { expect, test } from 'vitest';
import { IMap } from '../map/i-map';
import { SymbolTable } from '../symbols/library/symbol-table';
import { SimpleLineSymbol } from '../symbols/lines';
import { FeatureLayer } from './feature-layer';
import type { GroupLayer } from './group-layer';
import { ILayer } from './layer';
import { LayerCreator } from './layer-creator';
import { LayerType } from './layer-type';

const { GroupLayer: Group, ImageLayer, TileLayer, VectorLayer } = LayerType;

const map = new IMap();
// Three layers make the count 3, which is the `zIndex` that every created layer is expected to
// get.
for (let count = 0; count < 3; count++) map.addLayer(new ILayer());
const symbolTable = new SymbolTable();
const route = new SimpleLineSymbol();
symbolTable.append('route', route);
const creator = new LayerCreator({ map, symbolTable });

test('a group is made with its members, all in the place above the others', () => {
  const description = {
    layerType: Group,
    name: 'ground',
    layers: [
      { layerType: TileLayer, zIndex: 9 },
      { layerType: LayerType.BuildingLayer },
      { layerType: Group, layers: [{ layerType: ImageLayer, id: 'plan' }] },
    ],
  };
  const group = creator.createLayer(description) as GroupLayer;
  expect(group).toMatchObject({ name: 'ground', zIndex: 3, map });
  const [tiles, inner] = group.groupLayers as [ILayer, GroupLayer];
  // Three descriptions give two members, since the building layer has no class and is dropped. The
  // place 9 asked for the tiles gives way to 3.
  expect([group.getCount(), tiles.getLayerType(), tiles.zIndex]).toEqual([2, TileLayer, 3]);
  expect(inner.groupLayers[0]).toMatchObject({ id: 'plan', zIndex: 3 });
  // What is there already is drawn once.
  group.addLayer(tiles);
  // The list of members takes the tiles a second time and grows to 3, while the engine's group
  // stays at 2.
  expect([group.getCount(), group._layer.getLayers().getLength()]).toEqual([3, 2]);
});

test.each([VectorLayer, LayerType.FeatureLayer])(
  'names of symbols for layers of kind %i',
  layerType => {
    const named = { layerType, symbol: 'route', selectSymbol: 'lost' };
    expect(creator.createLayer(named)!.getLayerType()).toBe(layerType);
    // The name "route" has become the symbol itself; "lost" is not in the table and ends as
    // undefined.
    expect(named).toMatchObject({ symbol: route, selectSymbol: undefined });
    // Only strings are looked up, so null and a ready symbol must come through unchanged.
    const given = { layerType, symbol: null, selectSymbol: route };
    creator.createLayer(given);
    expect(given).toMatchObject({ symbol: null, selectSymbol: route });
  },
);

test('feature-render layers are feature layers; kinds in three dimensions have no layer', () => {
  const layer = creator.createLayer({ layerType: LayerType.FeatureRenderLayer });
  expect(layer).toBeInstanceOf(FeatureLayer);
  expect(layer!.getOffset()).toEqual([0, -32]);
  expect(creator.createLayer({ layerType: LayerType.ElementLayer3D })).toBeUndefined();
});
