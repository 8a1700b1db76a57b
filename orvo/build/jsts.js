// The analysis library takes `jsts` as an old-style bundle, which is heavier and needs four times as
// long for a buffer. Keep to the version that it brings.
import GeoJSONReader from 'jsts/org/locationtech/jts/io/GeoJSONReader.js';
import GeoJSONWriter from 'jsts/org/locationtech/jts/io/GeoJSONWriter.js';
import BufferOp from 'jsts/org/locationtech/jts/operation/buffer/BufferOp.js';

export default { BufferOp, GeoJSONReader, GeoJSONWriter };
