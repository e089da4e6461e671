import { Capacitor } from '@capacitor/core';

/** Tells the live-update client that this bundle works, and which channel it follows. */
export function startLiveUpdates(channelFlag: string): void {
  if (!Capacitor.isNativePlatform()) return;
  const channel = channelFlag === 'true' ? 'production' : 'dev';
  void import('@capawesome/capacitor-live-update')
    .then(({ LiveUpdate }) => Promise.all([LiveUpdate.ready(), LiveUpdate.setChannel({ channel })]))
    .catch((error: unknown) => console.error(error));
  // Removes the service worker of earlier builds, which would go on serving their files.
  void navigator.serviceWorker
    ?.getRegistrations()
    .then((workers) => Promise.all(workers.map((worker) => worker.unregister())))
    .catch((error: unknown) => console.error(error));
}
