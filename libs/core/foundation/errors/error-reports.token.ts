/*
 * Hands out the reporting library's promise, which yields null by default.
 */
import { InjectionToken } from '@angular/core';
import type { ErrorReports } from './error-reports';

export const ERROR_REPORTS = new InjectionToken<ErrorReports>('error reports', { factory: () => Promise.resolve(null) });
