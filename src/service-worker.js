/**
 * Extends Angular's service worker, which keeps the app for use without a connection. After an update that broke off, that worker
 * answers new visits from the network alone, even without a connection. This one then answers with the former version, which is
 * still in the browser's caches.
 */
addEventListener('fetch', (event) => {
  const respond = event.respondWith.bind(event);
  event.respondWith = (answer) => respond(answerOrFormer(event.request, answer));
});

/**
 * Returns the answer of Angular's worker, or else a kept one. That worker answers 504 for what it couldn't reach, and rejects if
 * it hadn't even started.
 */
async function answerOrFormer(request, coming) {
  const answer = await coming.catch(() => new Response(null, { status: 504 }));
  if (answer.status !== 504) return answer;
  // Caches are searched in the order of their creation: the complete version comes before an incomplete update.
  const find = (wanted) => caches.match(wanted, { ignoreVary: true });
  const kept = (await find(request)) ?? (request.mode === 'navigate' ? await find('/index.html') : undefined);
  if (kept || request.method !== 'GET' || !request.url.startsWith(registration.scope)) return kept ?? answer;
  // A first visit may end before Angular's worker has kept anything. The browser's own cache still has the files of that visit.
  return fetch(request.url, { cache: 'force-cache' }).catch(() => answer);
}

importScripts('ngsw-worker.js');
