/*
 * Builds the base classes of a three-dimensional map and its camera from tables of operation names
 * and argument counts, which are read as the module loads. The map's pointer methods all end in
 * one private step, which calls the current tool first and then the listeners of the event. The
 * tool gets the values as they came, while listeners may get a longer list.
 */
import { interfaceOf } from '../core/interface-of';
import type { SdkObject } from '../core/sdk-object';
import type { Listener } from '../layers/layer';

/** Operations for the makers of three-dimensional maps to supply, each with how many arguments it takes. */
/* @__NO_SIDE_EFFECTS__ */
function declared(operations: Record<string, number>): typeof SdkObject {
  const Declared = interfaceOf(...Object.keys(operations));
  for (const [name, value] of Object.entries(operations)) {
    // A function's length can't be assigned, only redefined. With flyTo: 4, the flyTo on the
    // prototype then reports 4.
    Object.defineProperty(Reflect.get(Declared.prototype, name), 'length', { value });
  }
  return Declared;
}

const cameraOperations = {
  ...{ flyTo: 4, lookAt: 4, lookAtTransform: 4, setView: 1, move: 2 },
  ...{ rotateUp: 1, rotateDown: 1, rotateLeft: 1, rotateRight: 1 },
  ...{ moveForward: 1, moveBackward: 1, moveUp: 1, moveDown: 1, moveLeft: 1, moveRight: 1 },
  ...{ rotate: 2, rotateHorizontal: 1, rotateVertical: 1 },
  ...{ calculateRotationn: 2, calculateRotateAngle: 2 },
};

/** From where a three-dimensional map is seen. */
export class ICamera extends declared(cameraOperations) {
  /**
   * A subclass that overrides only the getter or only the setter of a pair hides the other, so
   * override both.
   */
  get position(): unknown {
    return undefined;
  }

  set position(_position: unknown) {}

  get heading(): number | undefined {
    return undefined;
  }

  set heading(_heading: number | undefined) {}

  get pitch(): number | undefined {
    return undefined;
  }

  set pitch(_pitch: number | undefined) {}

  get roll(): number | undefined {
    return undefined;
  }

  set roll(_roll: number | undefined) {}

  get height(): number | undefined {
    return undefined;
  }
}

const globeOperations = {
  ...{ flyTo: 3, flyPath: 4, flyToGeometry: 1, getAltitude: 2, stopFly: 0, pauseFly: 0 },
  ...{ enableSkyAtmosphere: 1, isPointVisible: 1, enableLight: 1, pickPosition: 1 },
  ...{ pickSurfacePosition: 1, enableShadows: 1, startAnimation: 0, stopAnimation: 0 },
};

type Pointer3D = [unknown, unknown, unknown, unknown, unknown];

/** A three-dimensional map. It tells its tool and its listeners of the pointer as a flat map does. */
export class IGlobe extends declared(globeOperations) {
  declare tool?: Record<string, Listener | undefined>;
  declare events?: Record<string, Listener[]>;

  onMouseClick3d(...pointer: Pointer3D) {
    // A pointer (a, b, c, d, e) reaches listeners as (a, b, c, d, 0, 0, e): zeros stand where a
    // flat map gives map coordinates.
    this.relay('onMouseClicked', pointer, 'click', flat(pointer));
  }

  onMouseDown3d(...pointer: Pointer3D) {
    this.relay('onMouseDown3d', pointer, 'mousedown', flat(pointer));
  }

  onMouseUp3d(...pointer: Pointer3D) {
    this.relay('onMouseUp3d', pointer, 'mouseup', flat(pointer));
  }

  onMouseMove3d(...pointer: Pointer3D) {
    this.relay('onMouseMove3d', pointer, 'mousemove', flat(pointer));
  }

  onPosition3d(x: unknown, y: unknown, z: unknown) {
    this.relay('onPosition3d', [x, y, z], 'position3d');
  }

  onDblclick3d(x: unknown, y: unknown) {
    this.relay('onDblclick3d', [x, y], 'dblclick');
  }

  private relay(operation: string, toTool: unknown[], event: string, toListeners = toTool) {
    // Both are read before the tool runs, so a tool that replaces itself meanwhile still leaves
    // this event to the same listeners.
    const { tool, events } = this;
    const handler = tool?.[operation];
    if (handler) Reflect.apply(handler, tool, toTool);
    for (const listener of events?.[event] ?? []) Reflect.apply(listener, undefined, toListeners);
  }
}

/** As many values as listeners of a flat map get. */
const flat = ([a, b, c, d, e]: Pointer3D) => [a, b, c, d, 0, 0, e];
