import { browserTracingIntegration, createErrorHandler, init as initAngular, makeFetchTransport } from '@sentry/angular';
import { init, type CapacitorOptions } from '@sentry/capacitor';
import { cleanReport } from './clean-report';

export { TraceService } from '@sentry/angular';
export { captureMessage, setUser } from '@sentry/capacitor';

export const errorHandler = createErrorHandler({ logErrors: false });

export type SentryOptions = Pick<CapacitorOptions, 'dsn' | 'release' | 'environment' | 'dist'>;

/** Done when errors can be captured: the SDK itself starts a moment after its own call returns. */
export const startSentry = (options: SentryOptions): Promise<void> =>
  new Promise((resolve) =>
    init(
      {
        ...options,
        enableNative: false,
        integrations: [browserTracingIntegration()],
        tracePropagationTargets: ['localhost'],
        tracesSampleRate: 1,
        transport: (transportOptions) => {
          const transport = makeFetchTransport(transportOptions);
          // The one door through which everything leaves: errors, traces and their trails.
          return { ...transport, send: (envelope) => transport.send(cleanReport(envelope)) };
        },
      },
      (browserOptions) => {
        initAngular(browserOptions);
        resolve();
      },
    ),
  );
