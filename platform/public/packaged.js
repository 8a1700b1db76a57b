// Service worker of the app's pages: gives them the packaged files that `shell/packaged.ts` keeps.
addEventListener('fetch', event => {
  const { request } = event;
  if (!request.url.startsWith(registration.scope)) return;
  event.respondWith(caches.match(request).then(kept => kept ?? fetch(request)));
});
