import jQuery from 'jquery';

/*
 * The hub library looks for jQuery on the page while it loads, and adds itself to it. It gets one of
 * our own, and the page has its own back before it notices.
 */

const page = window as { jQuery?: unknown };
const ofPage = page.jQuery;
page.jQuery = jQuery;

export function takeBack() {
  page.jQuery = ofPage;
  return jQuery;
}
