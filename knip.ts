import type { KnipConfig } from 'knip';

/**
 * Files that no edition uses, kept for future ones. Most are shown on the demo page or tested, so that they stay in working
 * order.
 */
const forEditionsToCome = [
  'libs/core/account/hub/preferences.page.ts',
  'libs/core/api/arrivals/arrivals-fetch.service.ts',
  'libs/core/api/schema-enums.ts',
  'libs/core/design/display/time-slots.pipe.ts',
  'libs/core/design/inputs/date/ds-daterange.component.ts',
  'libs/core/foundation/errors/log.service.ts',
  'libs/core/foundation/points-of-interest/poi-code-icons.ts',
  'libs/core/foundation/toasts/toast-a11y.service.ts',
  'libs/core/home/home-page/home.page.ts',
  'libs/core/home/nearby/shake.{component,sheet}.ts',
  'libs/core/journeys/preferences/travel-preferences.component.ts',
  'libs/core/map/filters/legend-map.component.ts',
  'libs/core/map/points/detail-poi-service-default.component.ts',
  'libs/core/schedules/lists/filter-list.{component,sheet}.ts',
  'libs/core/schedules/timetable/pmr-access.service.ts',
  'libs/core/shell/diagnostic/steps/skip-picture.component.ts',
  'libs/core/shell/guards/{access-user-state,connection,tuto}.guard.ts',
  'libs/core/shell/line-plan/pdf-viewer.component.ts',
  'libs/core/tickets/rules/uic-barcode.ts',
  'libs/core/tickets/validation/validation.component.ts',
];

/** Files in use that also export functions or types kept for future editions. */
const partlyForEditionsToCome = [
  'libs/core/consumption/communities/community.service.ts',
  'libs/core/design/display/{iban-formatter,weight-converter}.pipe.ts',
  'libs/core/foundation/lists/list-operations.ts',
  'libs/core/foundation/patterns/{constants,shared-enums}.ts',
  'libs/core/tickets/rules/ticket-{rules,state}.ts',
];

/** Plugins and platforms for the phones' projects. `npx cap sync` adds them there, so the app needn't import them. */
const forPhones = ['@byteowls/capacitor-sms', '@capacitor/android', '@capacitor/ios'];

/** Packages that the commands start or load by name. */
const forTools = ['@capacitor/cli', 'dependency-cruiser', 'plist'];

/**
 * Finds unused files, exports and packages, which fail `npm run check` unless they are listed above. With `--production`, only
 * the entries that end in "!" count: what only tests or the demo page use is then unused too.
 */
export default {
  entry: [
    'src/main.ts!',
    'editions/*/edition.ts!',
    ...forEditionsToCome.map((file) => `${file}!`),
    '{libs,src,editions}/**/*.spec.ts',
    'src/test-setup.ts',
    '{backend,tools}/**/*.test.ts',
    'backend/server.ts',
    'backend/content/pois/draw.ts',
    'tools/*.{ts,mjs}',
    'tools/bench/*.ts',
  ],
  project: [
    '{src,libs,editions}/**/*.ts!',
    '!**/*.{spec,fixture,demo}.ts!',
    '!src/{demo*,test-setup}.ts!',
    '{backend,e2e,tools}/**/*.ts',
  ],
  ignore: ['**/*.generated.ts'],
  ignoreIssues: Object.fromEntries(partlyForEditionsToCome.map((file) => [file, ['exports', 'types']])),
  ignoreExportsUsedInFile: true,
  ignoreDependencies: [...forPhones, ...forTools],
  capacitor: false, // capacitor.config.ts can't be read before the first build
} satisfies KnipConfig;
