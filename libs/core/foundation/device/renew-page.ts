const MAIN_SCRIPT = /main-[\w-]+\.js/;

/**
 * For when a script can't be had. An update takes those of the version before from the server, so whoever still runs that
 * version gets the page anew; on a bad line the same page would come again, and nothing happens.
 */
export async function renewOldPage(): Promise<void> {
  const running = MAIN_SCRIPT.exec([...document.scripts].map(({ src }) => src).join(' '));
  const page = await fetch(document.baseURI, { cache: 'no-store' }).then(
    (answer) => answer.text(),
    () => '', // no connection
  );
  const served = MAIN_SCRIPT.exec(page);
  if (running && served && running[0] !== served[0]) location.reload();
}

/** By the words of the three browsers. */
export const isLostScript = (error: unknown): boolean =>
  /dynamically imported module|Importing a module script failed/.test(String((error as Error | null)?.message));
