/*
 * Adds to a map class the engine's interactions and the means to stop and resume them, one by one
 * or all together. Each interaction is created once per map and then put on or taken off as the
 * same object. While all are off, removeInteractionsFlag makes the single resume methods do
 * nothing.
 */
import DoubleClickZoom from 'ol/interaction/DoubleClickZoom';
import DragPan from 'ol/interaction/DragPan';
import type Interaction from 'ol/interaction/Interaction';
import KeyboardPan from 'ol/interaction/KeyboardPan';
import MouseWheelZoom from 'ol/interaction/MouseWheelZoom';
import PinchZoom from 'ol/interaction/PinchZoom';
import Kinetic from 'ol/Kinetic';
import type { withView } from './view';

/** After a double click, in milliseconds: what comes back at once would still take it. */
const CLICKS_ARE_OVER = 300;

/** How readers move the map. Tools stop what would take their presses, and let it resume. */
/* @__NO_SIDE_EFFECTS__ */
export function withInteractions(Base: ReturnType<typeof withView>) {
  return class extends Base {
    dragPan = new DragPan({ kinetic: new Kinetic(-0.005, 0.05, 100) });
    mouseWheelZoom = new MouseWheelZoom();
    doubleClickZoom = new DoubleClickZoom();
    pinchZoom = new PinchZoom();
    keyboardPan = new KeyboardPan();
    draggpanFlag = true;
    dbClickFlag = true;
    mouseWheelZoomFlag = true;
    removeInteractionsFlag = false;
    /** What `removeInteractions` took off. */
    protected removed: Interaction[] = [];
    private resuming?: ReturnType<typeof setTimeout>;

    stopDragPan() {
      this.draggpanFlag = this.without(this.dragPan);
    }

    resumeDragPan() {
      if (this.removeInteractionsFlag) return;
      this.draggpanFlag = this.with(this.dragPan);
      this.setCursor('pointer');
    }

    stopDbClick() {
      // A resume that is still waiting would otherwise put the zoom back after this stop.
      clearTimeout(this.resuming);
      this.dbClickFlag = this.without(this.doubleClickZoom);
    }

    resumeDbClick() {
      if (this.removeInteractionsFlag) return;
      clearTimeout(this.resuming);
      // The flag stays false until the timer fires. Each call starts the wait anew: resumed at 0
      // and again at 200, the zoom is back at 500.
      this.resuming = setTimeout(() => {
        // All may have been taken off in the meantime.
        if (!this.removeInteractionsFlag) this.dbClickFlag = this.with(this.doubleClickZoom);
      }, CLICKS_ARE_OVER);
    }

    stopMouseWheelZoom() {
      this.mouseWheelZoomFlag = this.without(this.mouseWheelZoom);
    }

    resumeMouseWheelZoom() {
      if (!this.removeInteractionsFlag) this.mouseWheelZoomFlag = this.with(this.mouseWheelZoom);
    }

    /** Takes off everything that moves the map; nothing resumes alone until `resumeInteractions`. */
    removeInteractions() {
      // The engine's array shrinks with each removal, so the loop walks a copy. Over the live
      // array of five, the second and fourth would be skipped and stay on.
      for (const interaction of [...this.map.getInteractions().getArray()]) {
        this.map.removeInteraction(interaction);
        this.removed.push(interaction);
      }
      this.dbClickFlag = false;
      this.draggpanFlag = false;
      this.removeInteractionsFlag = true;
    }

    resumeInteractions() {
      this.dbClickFlag = true;
      this.draggpanFlag = true;
      this.removeInteractionsFlag = false;
      setTimeout(() => {
        // Removed again during the wait, they stay listed for the next resume.
        if (this.removeInteractionsFlag) return;
        // Emptying the list as it is read keeps a second timer from adding them again.
        for (const interaction of this.removed.splice(0)) this.with(interaction);
      }, CLICKS_ARE_OVER);
    }

    /**
     * Returns the new value of the caller's flag, as its counterpart does. An interaction already
     * on the map isn't added twice.
     */
    private with(interaction: Interaction) {
      const shown = this.map.getInteractions().getArray();
      if (!shown.includes(interaction)) this.map.addInteraction(interaction);
      return true;
    }

    private without(interaction: Interaction) {
      this.map.removeInteraction(interaction);
      return false;
    }
  };
}
