/*
 * Provides the settings, read from the page's document when first injected.
 */
import { DOCUMENT, inject, InjectionToken } from '@angular/core';
import { readSettings, type Settings } from './settings';

export const SETTINGS = new InjectionToken<Settings>('settings', { factory: () => readSettings(inject(DOCUMENT)) });
