/*
 * Works out what a service still lacks and returns it as a list of translation keys. `findMissing`
 * names the invalid controls of one group, and `describeMissing` goes through the groups it was
 * given and adds the headings and lines for them. A group that is left out adds nothing.
 */
import type { FormGroup } from '@angular/forms';
import { DocumentType } from '@core/api/schema.generated';
import { ProfileField } from '@core/identity/user/profile-field';

const INFOS = 'form.check.infos.';
const DOCUMENTS = 'form.check.documents.';
const CONSENT = `${INFOS}consent`;

/**
 * A control name without an entry is taken for a consent in `describeMissing`.
 */
const INFO_LINES: Partial<Record<string, string>> = {
  [ProfileField.SECRETCODE]: `${INFOS}secretCode`,
  [ProfileField.TOBRIK_CODE]: `${INFOS}tobrikCode`,
  [ProfileField.NUMBER]: `${INFOS}number`,
  [ProfileField.DATE]: `${INFOS}date`,
  [ProfileField.ADDRESS]: `${INFOS}address`,
  [ProfileField.BIRTHDATE]: `${INFOS}birthdate`,
  [ProfileField.PHONE]: `${INFOS}phone`,
  [ProfileField.PHONE_CERTIFIED]: `${INFOS}phoneCertified`,
  [ProfileField.GENDER]: `${INFOS}gender`,
  [ProfileField.PICTURE]: `${INFOS}picture`,
};

const DOCUMENT_LINES: Partial<Record<string, string>> = {
  [DocumentType.ID_CARD]: `${DOCUMENTS}identityDoc`,
  [DocumentType.PASSPORT]: `${DOCUMENTS}identityDoc`,
  [DocumentType.DRIVER_LICENSE]: `${DOCUMENTS}driverDoc`,
  [DocumentType.SELFIE_ID_CARD]: `${DOCUMENTS}selfieIdDoc`,
  [DocumentType.PROOF_OF_ADDRESS]: `${DOCUMENTS}proofOfAddressDoc`,
};

export interface RequirementForms {
  infos?: FormGroup;
  documents?: FormGroup;
  mobilityCard?: FormGroup;
}

/** Returns the names of the controls that aren't valid yet. `phone_certified` only counts once the phone number is valid. */
export function findMissing(form: FormGroup): string[] {
  const names = Object.keys(form.controls).filter((name) => form.controls[name].invalid);
  return names.filter((name) => name !== ProfileField.PHONE_CERTIFIED || !names.includes(ProfileField.PHONE));
}

/** Returns the translation keys of the message that lists what a service still needs. Their texts are joined in this order. */
export function describeMissing({ infos, documents, mobilityCard }: RequirementForms): string[] {
  const text = ['form.check.intro'];
  if (infos) {
    // Several open consents give one line: birthdate, consent, consent becomes birthdate, consent.
    // `indexOf` finds the first consent, and the later ones are dropped.
    const lines = findMissing(infos).map((name) => INFO_LINES[name] ?? CONSENT);
    text.push(`${INFOS}text`, ...lines.filter((line, i) => line !== CONSENT || lines.indexOf(CONSENT) === i));
  }
  if (documents) {
    const missing = findMissing(documents);
    // `atLeastOne` is set on the group by `validatorOnlyOneField`, not on a control, so
    // `findMissing` can't see it. With an invalid driving licence as well, the keys are the
    // heading, `driverDoc` and `identityDoc`.
    const hasNone = !!documents.errors?.['atLeastOne'];
    if (missing.length || hasNone) text.push(`${DOCUMENTS}text`);
    text.push(...missing.flatMap((name) => DOCUMENT_LINES[name] ?? []), ...(hasNone ? [`${DOCUMENTS}identityDoc`] : []));
  }
  if (mobilityCard?.errors) text.push('form.check.mobilityCard.text', 'form.check.mobilityCard.address');
  return text;
}
