import { DocumentStatus, type DocumentType } from '@core/api/schema.generated';
import type { UserDocument } from '@core/foundation/passenger/user-state';

/** Returns the documents of these kinds that aren't refused, sorted by kind. Only the first of each kind, unless `all` is set. */
export function findShownDocuments<T extends Pick<UserDocument, 'config' | 'status'>>(
  documents: T[],
  kinds: DocumentType[],
  all = false,
): T[] {
  return documents
    .filter(({ config, status }) => status !== DocumentStatus.REFUSED && kinds.includes(config.type))
    .filter((document, i, list) => all || list.findIndex(({ config }) => config.type === document.config.type) === i)
    .toSorted((a, b) => (a.config.type < b.config.type ? -1 : Number(a.config.type > b.config.type)));
}
