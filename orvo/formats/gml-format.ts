import type EngineFormat from 'ol/format/GML3';
import { FeatureConvertor } from '../features/feature-convertor';
import type { FeatureSet } from '../features/feature-set';
import { gml3 } from './gml3';
import { IGMLFormat } from './interfaces';

export type GMLFormatOptions = {
  /** spatial reference that is written on the geometries, such as "EPSG:4326" */
  srsName?: string;
  /** namespace of the feature elements */
  featureNS?: string;
  /** name of the feature elements; nothing is written without it */
  featureType?: string;
};

/**
 * Writes and reads features as GML 3. It works on XML documents of the page; elsewhere, as in Node,
 * the globals `document`, `DOMParser`, `XMLSerializer` and `Node` must exist before it is made.
 */
export class GMLFormat extends IGMLFormat {
  gmlFormat: EngineFormat;
  engineFeatureConvertor: FeatureConvertor;

  constructor(options?: GMLFormatOptions) {
    super(options);
    this.gmlFormat = gml3({
      srsName: options?.srsName,
      featureNS: options?.featureNS,
      featureType: options?.featureType,
    });
    this.engineFeatureConvertor = new FeatureConvertor();
  }

  toGML(features: FeatureSet): string {
    const written = this.engineFeatureConvertor.toFeatures(features);
    for (const feature of written) {
      for (const [name, value] of Object.entries(feature.getProperties())) {
        // The engine would write it in words that only JavaScript reads.
        if (value instanceof Date) feature.set(name, value.toJSON());
      }
    }
    return this.gmlFormat.writeFeatures(written);
  }

  fromGML(source: string | Document): FeatureSet {
    return this.engineFeatureConvertor.fromFeatures(this.gmlFormat.readFeatures(source));
  }
}
