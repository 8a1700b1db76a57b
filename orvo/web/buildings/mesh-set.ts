import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import type { Fields } from '../../features/fields';
import { dropGaps } from '../../features/row';
import { removeItem } from '../../geometry/point-list';
import { Mesh } from './mesh';

const $type = typeTag('MeshSet');

/** Buildings that share one field list. */
export class MeshSet extends SdkObject {
  $type: string;
  spatialDatas: Mesh[];
  fields?: Fields | null;

  constructor(fields?: Fields) {
    super();
    this.$type = $type;
    this.spatialDatas = [];
    this.fields = fields;
  }

  /** A mesh of empty values, which is not in the set yet. */
  createMesh(): Mesh {
    return new Mesh(this.fields ?? undefined);
  }

  add(mesh: Mesh) {
    this.spatialDatas.push(mesh);
  }

  remove(mesh: Mesh) {
    removeItem(this.spatialDatas, mesh);
  }

  getCount(): number {
    return this.spatialDatas.length;
  }

  getMesh(index: number): Mesh | undefined {
    return this.spatialDatas[index];
  }

  /** The list itself: changes to it change the set. */
  getMeshes(): Mesh[] {
    return this.spatialDatas;
  }

  /** Hands the set's fields to meshes that arrived without them. */
  reset() {
    dropGaps(this.spatialDatas);
    for (const mesh of this.spatialDatas) mesh.fields = this.fields;
  }

  /** Reads the contents, which travel as Base64; those that are read already stay as they are. */
  convert() {
    for (const mesh of this.spatialDatas) {
      const { content } = mesh;
      if (content && typeof content === 'string') mesh.content = readContent(content);
    }
  }
}

/** What isn't Base64 stays a text, and costs no other building. */
function readContent(text: string): unknown {
  try {
    return recordOrModel(Uint8Array.from(atob(text), sign => sign.charCodeAt(0)));
  } catch {
    return text;
  }
}

function recordOrModel(bytes: Uint8Array): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return bytes.buffer;
  }
}
