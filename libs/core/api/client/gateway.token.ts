import { InjectionToken } from '@angular/core';
import type { Gateway } from './gateway';

/** Loads the GraphQL clients at the first request. */
export const GATEWAY = new InjectionToken<() => Promise<Gateway>>('GraphQL gateway');
