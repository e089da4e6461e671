import { InjectionToken } from '@angular/core';
import type { Gateway } from './gateway';

/** Loads the GraphQL clients when they are first asked for. */
export const GATEWAY = new InjectionToken<() => Promise<Gateway>>('GraphQL gateway');
