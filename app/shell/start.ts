import { bridge } from 'platform';

/** In the web view's own storage, apart from the values of a login: asked once on a phone. */
const ACCEPTED = 'isFirst';

// The login doesn't wait for what only the question needs.
if (isAccepted()) openLogin();
else
  import('./firstQuestion.ts')
    .then(({ ask }) => ask(accept))
    .catch(() => setTimeout(() => location.reload(), 1000));

/** Where the browser refuses its storage, the question comes at every start. */
function isAccepted() {
  try {
    return localStorage.getItem(ACCEPTED) !== null;
  } catch {
    return false;
  }
}

function accept() {
  openLogin();
  localStorage.setItem(ACCEPTED, 'true');
}

function openLogin() {
  bridge.openFrame({ name: 'main', page: 'login', bounces: true });
}
