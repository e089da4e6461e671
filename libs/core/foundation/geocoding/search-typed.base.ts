import { linkedSignal } from '@angular/core';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';

interface Search {
  text: string;
  /** Changes when the field is emptied: then another search begins, and the places found so far go. */
  number: number;
}

const PAUSE_MS = 300;

/**
 * Looks for places while the passenger types, after each pause. The places found stay on the screen, and can be tapped, while
 * letters are added to the same text or removed from its end.
 */
export function searchTyped<T>(typed: () => string, ask: (text: string) => Promise<T>): Loaded<T> {
  const search = linkedSignal<string, Search>({
    source: typed,
    computation: (text, former) => ({ text, number: (former?.value.number ?? 0) + (text ? 0 : 1) }),
  });
  return loaded(
    () => (search().text ? search() : undefined),
    async ({ text }) => {
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      return text === typed() ? ask(text) : undefined;
    },
    { keepsOld: continues },
  );
}

const continues = (former: Search, { text, number }: Search): boolean =>
  former.number === number && (former.text.startsWith(text) || text.startsWith(former.text));
