import type Overlay from 'ol/Overlay';

/**
 * Pans for an overlay that comes onto a map or gets another place, once the map is drawn and stands still.
 * By itself the engine would do so at once, from where the map was drawn last.
 */
export function panOnceDrawn(overlay: Overlay, pan: () => void) {
  const wait = () => {
    const map = overlay.getMap();
    map?.once('postrender', () => (map.getView().getAnimating() ? wait() : pan()));
    map?.render();
  };
  overlay.on(['change:map', 'change:position'], wait);
}
