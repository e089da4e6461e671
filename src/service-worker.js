/**
 * The framework's worker keeps the app for times without a network. When an update breaks off, it answers whatever opens next
 * from the network alone, even where there is none: then the version before, which is still there, opens instead.
 */
addEventListener('fetch', (event) => {
  const respond = event.respondWith.bind(event);
  event.respondWith = (answer) => respond(answerOrFormer(event.request, answer));
});

/** The framework says 504 for what it couldn't reach, and breaks when it hadn't even begun. */
async function answerOrFormer(request, coming) {
  const answer = await coming.catch(() => new Response(null, { status: 504 }));
  if (answer.status !== 504) return answer;
  // Caches are asked in the order in which they came: the whole version first, not what has come of the next one.
  const find = (wanted) => caches.match(wanted, { ignoreVary: true });
  const kept = (await find(request)) ?? (request.mode === 'navigate' ? await find('/index.html') : undefined);
  if (kept || request.method !== 'GET' || !request.url.startsWith(registration.scope)) return kept ?? answer;
  // A first visit may end before the framework has begun: then the browser itself still has what it showed.
  return fetch(request.url, { cache: 'force-cache' }).catch(() => answer);
}

importScripts('ngsw-worker.js');
