import EngineFeature from 'ol/Feature';
import EngineGeometry from 'ol/geom/Geometry';
import { describe, GeometryConvertor } from '../formats/geometry-convertor';
import { Feature } from './feature';
import { FeatureSet } from './feature-set';
import { IFeatureConvertor } from './i-feature-convertor';
import { copyContent, geometryOf, rowOf, valueUnder } from './row';

/** Turns features into the map engine's and back. */
export class FeatureConvertor extends IFeatureConvertor {
  engineGeometryConvertor: GeometryConvertor;

  constructor(options?: object) {
    super(options);
    this.engineGeometryConvertor = new GeometryConvertor();
  }

  toFeatures(features: FeatureSet): EngineFeature[] {
    return features.getFeatures().map(feature => this.toFeature(feature));
  }

  toFeature(feature: Feature): EngineFeature {
    const engineFeature = new EngineFeature();
    const values = valuesOf(feature);
    const [geometryName, geometry] = this.namedGeometryOf(feature, values);
    engineFeature.setGeometryName(geometryName);
    engineFeature.setGeometry(geometry);
    for (const [name, value] of values) {
      if (name !== geometryName) engineFeature.set(name, value);
    }
    engineFeature.setId(feature.objectId as string | number | undefined);
    return engineFeature;
  }

  /** The set takes the fields of the last feature; each feature keeps its own. */
  fromFeatures(engineFeatures: EngineFeature[]): FeatureSet {
    const set = new FeatureSet();
    for (const engineFeature of engineFeatures) {
      const feature = this.fromFeature(engineFeature);
      set.add(feature);
      set.fields = feature.fields;
    }
    return set;
  }

  /** The engine counts the geometry among the properties, so a field holds the engine's own. */
  fromFeature(engineFeature: EngineFeature): Feature {
    const { fields, values } = rowOf(engineFeature.getProperties());
    return new Feature({
      fields,
      values,
      geometry: this.engineGeometryConvertor.fromGeometry(engineFeature.getGeometry()),
      objectId: engineFeature.getId(),
    });
  }

  /**
   * The engine geometry and the name of its property. A feature that came from the engine holds the
   * engine's geometry among its values. That one tells more than ours (heights, polygons apart), so
   * it serves until ours is changed. Features of feature services hold ours there.
   */
  private namedGeometryOf(
    feature: Feature,
    values: Entry[],
  ): [name: string, geometry?: EngineGeometry] {
    const { engineGeometryConvertor: convertor } = this;
    const geometry = geometryOf(feature);
    const drawn = convertor.toGeometry(geometry);
    const brought = values.filter(isGeometry);
    const unchanged = brought.find(([, own]) =>
      areAlike(convertor.toGeometry(convertor.fromGeometry(own)), drawn),
    );
    const held = geometry && values.find(([, value]) => value === geometry);
    return unchanged ?? [(held ?? brought[0])?.[0] ?? 'geometry', drawn];
  }
}

const areAlike = (one?: EngineGeometry, other?: EngineGeometry) =>
  JSON.stringify(one && describe(one)) === JSON.stringify(other && describe(other));

type Entry = [name: string, value: unknown];

const isGeometry = (entry: Entry): entry is [string, EngineGeometry] =>
  entry[1] instanceof EngineGeometry;

/** Geometries among them are copies: what becomes of an engine feature changes no other. */
function valuesOf(feature: Feature): Entry[] {
  const fields = feature.fields?.fields.filter(Boolean) ?? [];
  return fields.map(({ name = '' }) => [name, copyContent(valueUnder(feature, name))]);
}
