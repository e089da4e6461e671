/**
 * The framework's worker keeps the app for times without a network. When an update breaks off, it answers whatever opens next
 * from the network alone, even where there is none: then the version before, which is still there, opens instead.
 */
addEventListener('fetch', (event) => {
  const respond = event.respondWith.bind(event);
  event.respondWith = (answer) => respond(answerOrFormer(event.request, answer));
});

/** The framework says 504 for what it couldn't reach. */
async function answerOrFormer(request, coming) {
  const answer = await coming;
  if (answer.status !== 504) return answer;
  // Caches are asked in the order in which they came: the whole version first, not what has come of the next one.
  const find = (wanted) => caches.match(wanted, { ignoreVary: true });
  return (await find(request)) ?? (request.mode === 'navigate' ? await find('/index.html') : undefined) ?? answer;
}

importScripts('ngsw-worker.js');
