/*
 * Checks which message a field shows for its errors, with French texts. The errors come from real
 * validators run by a `FormControl`, so the tests also cover the shape in which Angular reports
 * them; the last test builds them by hand to go through the whole list of patterns.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators, type ValidatorFn } from '@angular/forms';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { FORM_ERRORS } from './form-errors';
import { FormatErrorPipe } from './format-error.pipe';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

/**
 * The pipe calls `inject` while it is being constructed, which throws outside an injection
 * context.
 */
const describeErrors = (errors: FormControl['errors']) =>
  TestBed.runInInjectionContext(() => new FormatErrorPipe()).transform(errors);

// The rows with two validators pin the choice: of two errors with a message the later one wins,
// and an unknown error such as `mismatch` doesn't hide the one before it.
it.each<[unknown, ValidatorFn[], string | undefined]>([
  ['', [Validators.required], 'Le champ est requis'],
  ['abc', [Validators.minLength(8)], 'Le champ doit contenir au moins 8 caractères'],
  [-1, [Validators.min(0)], 'La valeur minimale est de 0'],
  ['06', [Validators.pattern(ValidationPatterns.PHONE_NO_PREFIX.source)], 'Merci de saisir un numéro de téléphone valide'],
  ['A', [Validators.pattern(ValidationPatterns.EMAIL)], 'Merci de renseigner une adresse email valide'],
  ['A', [Validators.pattern('b+')], 'Merci de vérifier le format de ce champ'],
  ['A', [Validators.minLength(2), Validators.email], 'Merci de renseigner une adresse email valide'],
  ['A', [Validators.minLength(2), () => ({ mismatch: true })], 'Le champ doit contenir au moins 2 caractères'],
  ['A', [() => ({ mismatch: true })], undefined],
  ['A', [], undefined],
])('finds the message for the first error of a field with "%s": $2', (value, validators, message) => {
  expect(describeErrors(new FormControl(value, validators).errors)).toBe(message);
});

it('has a message of its own for each pattern of the forms', () => {
  const patterns = FORM_ERRORS.PATTERN.flatMap((entry) => Object.values(entry));
  expect(patterns).toHaveLength(21);
  for (const pattern of patterns) {
    const message = describeErrors({ pattern: { requiredPattern: String(pattern) } });
    // Rules out both a bare translation key and the general message for unknown patterns.
    expect(message).not.toMatch(/^form\.errors|format de ce champ/);
  }
});
