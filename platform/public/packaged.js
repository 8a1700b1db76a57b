// Service worker of the app: starts it, and opens its pages, from what `shell/packaged.ts` keeps.
const folder = new URL('.', location).href;

addEventListener('fetch', event => {
  const { request } = event;
  const isStart = request.mode === 'navigate' && request.url === folder;
  if (!isStart && !/^(shell|widget)\//.test(request.url.replace(folder, ''))) return;
  event.respondWith(caches.match(request).then(kept => kept ?? fetch(request)));
});
