/**
 * Sets the import rules between the folders of the repository, and a dependency that breaks one
 * counts as an error. Files are classed by path and by file name suffix, and the expressions up
 * here are shared by several rules. Type-only imports stay visible to the check, because
 * `tsPreCompilationDeps` is on, so a rule that tolerates them has to say so. Spec files are left
 * out altogether.
 */
const view = '\\.(component|directive|pipe|page)\\.ts$';
/**
 * Matches names without a further dot, except `.sheet`: `libs/core/api/money.ts` is plain,
 * `libs/core/api/money.service.ts` is not.
 */
const plain = '^libs/.+/[^/.]+(\\.sheet)?\\.ts$';
/**
 * Spread into a rule's target, this lets type-only and dynamic imports pass. A rule without it
 * forbids those too.
 */
const loadedAtOnce = { dependencyTypesNot: ['type-only', 'dynamic-import'] };
const rule = (name, from, to) => ({ name, severity: 'error', from, to });

/** Files of `foundation` and `design` that import from the folders built on them. Don't add any. */
const upwards = [
  '^libs/core/foundation/config/default-config\\.ts$',
  '^libs/core/design/swipe/swipe-to-action\\.component\\.ts$',
  '^libs/core/design/phone-check/phone-check\\.component\\.ts$',
];

/**
 * The device rule tolerates type imports but not dynamic ones, so loading a plugin lazily outside
 * a service is still an error.
 */
export default {
  forbidden: [
    rule('no-cycles', {}, { circular: true, viaOnly: loadedAtOnce }),
    rule('libs-know-no-app', { path: '^libs/' }, { path: '^(src|editions|backend|e2e)/' }),
    rule('core-knows-no-service-module', { path: '^libs/core/' }, { path: '^libs/(?!core/)' }),
    rule(
      'ground-floor-stands-alone',
      { path: '^libs/core/(foundation|design)/', pathNot: [...upwards, '\\.(demo|fixture)\\.ts$'] },
      { path: '^libs/core/(?!(foundation|design|api)/)', ...loadedAtOnce },
    ),
    rule('orders-know-no-payment', { path: '^libs/core/shop/order/' }, { path: '^libs/core/payment/', ...loadedAtOnce }),
    rule('api-asks-nobody', { path: '^libs/core/api/' }, { path: '^libs/core/(?!api/)', pathNot: plain, ...loadedAtOnce }),
    rule('plain-files-stay-plain', { path: plain }, { path: `(/@angular/|/@ionic/|\\.service\\.ts$|${view})`, ...loadedAtOnce }),
    rule('services-draw-nothing', { path: '\\.service\\.ts$' }, { path: view, ...loadedAtOnce }),
    rule(
      'only-fetch-services-send',
      { path: '^(libs|src)/', pathNot: '(-fetch\\.service|\\.generated)\\.ts$' },
      { path: '(?<!schema)\\.generated\\.ts$', ...loadedAtOnce },
    ),
    rule(
      'only-services-touch-the-device',
      { path: '^libs/', pathNot: '\\.service\\.ts$' },
      { path: 'node_modules/@(capacitor|capawesome|capgo|byteowls)', dependencyTypesNot: ['type-only'] },
    ),
    rule('backend-and-e2e-stand-alone', { path: '^(backend|e2e)/' }, { path: '^(libs|src|editions)/', pathNot: '\\.json$' }),
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.spec\\.ts$' },
    enhancedResolveOptions: { exportsFields: ['exports'], conditionNames: ['import', 'default', 'types'] },
  },
};
