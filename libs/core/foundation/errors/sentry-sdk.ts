import { browserTracingIntegration, createErrorHandler, init as initAngular, makeFetchTransport } from '@sentry/angular';
import { init, type CapacitorOptions } from '@sentry/capacitor';
import { cleanReport } from './clean-report';

export { TraceService } from '@sentry/angular';
export { captureMessage, setUser } from '@sentry/capacitor';

export const errorHandler = createErrorHandler({ logErrors: false });

export type SentryOptions = Pick<CapacitorOptions, 'dsn' | 'release' | 'environment' | 'dist'>;

/** Resolves when errors can be captured, which is a moment after `init` has returned. */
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
          // Everything that is sent passes here: errors, traces and the steps before them.
          return { ...transport, send: (envelope) => transport.send(cleanReport(envelope)) };
        },
      },
      (browserOptions) => {
        initAngular(browserOptions);
        resolve();
      },
    ),
  );
