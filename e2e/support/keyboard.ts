import { expect, type Locator } from './test.ts';

/** Moves the focus to an element with the Tab key. Throws if it can't be reached. */
export async function reach(target: Locator, key: 'Tab' | 'Shift+Tab' = 'Tab'): Promise<void> {
  await expect(target).toBeEnabled();
  const isThere = () => target.evaluate((element) => element.matches(':focus'));
  for (let steps = 0; !(await isThere()); steps++) {
    if (steps > 50) throw new Error(`No key leads to ${target}`);
    await target.page().keyboard.press(key);
  }
}

export async function press(target: Locator, key?: 'Shift+Tab'): Promise<void> {
  await reach(target, key);
  await target.page().keyboard.press('Enter');
}
