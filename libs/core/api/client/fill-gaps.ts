import { ApolloLink } from '@apollo/client';
import { type FragmentDefinitionNode, Kind, type SelectionNode } from 'graphql';
import { tap } from 'rxjs';
import type { MarkedField } from './document';

type Selections = readonly SelectionNode[];

/**
 * Fields that may be missing, and the field that is shown in place of each. A line may have only a name or only a code, a stop no
 * label, and a vehicle that isn't tracked no time but the planned one.
 */
const STAND_INS: Record<string, string> = { code: 'name', name: 'code', label: 'name', rtDateTime: 'baseDateTime' };

/**
 * Adds to each answer the lists that the gateway has left out, or answered with null, because they are empty, and the fields
 * for which there is a stand-in.
 */
export const fillGaps = new ApolloLink((operation, forward) => {
  const [{ selectionSet }, ...fragments] = operation.query.definitions as FragmentDefinitionNode[];
  const fieldsOf = new Map(fragments.map((fragment) => [fragment.name.value, fragment.selectionSet.selections]));

  function fill(value: unknown, selections: Selections = []): void {
    if (value instanceof Array) for (const entry of value) fill(entry, selections);
    else if (value instanceof Object) for (const selection of selections) fillPart(value as Record<string, unknown>, selection);
  }

  function fillPart(record: Record<string, unknown>, selection: SelectionNode): void {
    if (selection.kind === Kind.FRAGMENT_SPREAD) fill(record, fieldsOf.get(selection.name.value));
    else if (selection.kind === Kind.INLINE_FRAGMENT) {
      if (selection.typeCondition?.name.value === record['__typename']) fill(record, selection.selectionSet.selections);
    } else {
      const { mark, name, selectionSet: inner }: MarkedField = selection;
      if (mark) record[name.value] ??= mark === '*' ? [] : {};
      const standIn = record[STAND_INS[name.value]];
      // A tracked vehicle without a time doesn't call at the stop, though it was planned.
      if (standIn && record['dataFreshness'] !== 'REALTIME') record[name.value] ||= standIn;
      fill(record[name.value], inner?.selections);
    }
  }
  return forward(operation).pipe(tap(({ data }) => fill(data, selectionSet.selections)));
});
