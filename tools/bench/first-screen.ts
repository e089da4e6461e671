export type Watched = Window & { tellFirstScreen: (ms: string) => void };

/**
 * Runs in the page. Tells when an element with this text is visible and painted. A splash screen doesn't count, since it has no
 * text.
 */
export function showsFirstScreen(name: string): void {
  const look = () => {
    const found = document.evaluate(
      `//app-root//*[contains(text(), '${name}')]`,
      document,
      null,
      XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
    );
    for (let index = 0; index < found.snapshotLength; index++) {
      const element = found.snapshotItem(index) as Element;
      if (element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) && element.getBoundingClientRect().width) {
        return requestAnimationFrame(() => (window as unknown as Watched).tellFirstScreen(String(performance.now())));
      }
    }
    return requestAnimationFrame(look);
  };
  look();
}
