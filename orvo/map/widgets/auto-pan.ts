import type { MapEvent } from 'ol';
import type Overlay from 'ol/Overlay';

/** The engine's `ViewHint.ANIMATING`: its script for pages, `ol.js`, lacks the name. */
const ANIMATING = 0;

/**
 * Pans for an overlay that comes onto a map or gets another place, once the map is drawn and stands still.
 * By itself the engine would do so at once, from where the map was drawn last.
 */
export function panOnceDrawn(overlay: Overlay, pan: () => void) {
  const panWhenStill = ({ map, frameState }: MapEvent) => {
    // As the frame began: overlays that come together don't wait for one another.
    if (frameState?.viewHints[ANIMATING]) return;
    map.un('postrender', panWhenStill);
    // One that is hidden has no place to lead to.
    if (overlay.getElement()?.offsetWidth) pan();
  };
  overlay.on(['change:map', 'change:position'], () => {
    const map = overlay.getMap();
    // The map keeps it once, however often the overlay moves meanwhile.
    map?.on('postrender', panWhenStill);
    map?.render();
  });
}
