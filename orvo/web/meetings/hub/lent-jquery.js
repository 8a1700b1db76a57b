import jQuery from 'jquery';

/*
 * The hub library looks for jQuery on the page while it loads, and adds itself to it. It gets one of
 * our own, and the page has its own back before it notices.
 */

const ofPage = window.jQuery;
window.jQuery = jQuery;

export function takeBack() {
  window.jQuery = ofPage;
  return jQuery;
}
