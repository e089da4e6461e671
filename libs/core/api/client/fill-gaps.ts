import { ApolloLink } from '@apollo/client';
import { type FragmentDefinitionNode, Kind, type SelectionNode } from 'graphql';
import { tap } from 'rxjs';
import type { MarkedField } from './document';

type Selections = readonly SelectionNode[];

/**
 * Adds to each answer the lists that the gateway has left out, or answered with null, because they are empty. A line without a
 * code gets its name in place of the code, which all badges and titles show.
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
      if (name.value === 'code' && record['__typename'] === 'Line') record['code'] ||= record['name'];
      fill(record[name.value], inner?.selections);
    }
  }
  return forward(operation).pipe(tap(({ data }) => fill(data, selectionSet.selections)));
});
