import { linkedSignal } from '@angular/core';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';

interface Search {
  text: string;
  /** Counts the searches: emptying the field begins another one. */
  number: number;
}

const PAUSE_MS = 300;

/**
 * Looks for places while a text is typed, once for each pause. Those found stay while more letters of the same are typed, or fewer:
 * they can be tapped.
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
