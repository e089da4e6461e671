import { leadFocusToPages } from './lead-focus';

it('moves the focus to the title of a new page, and back to the former element at a return', async () => {
  document.body.innerHTML = `
    <ion-router-outlet>
      <div id="list"><h1>Stops</h1><input /><button>Beauregard</button></div>
      <div id="stop"><h1>Beauregard</h1></div>
    </ion-router-outlet>
    <button id="tab">Map</button>`;
  const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;
  const go = (from: string, to: string) => {
    find(from).dispatchEvent(new CustomEvent('ionViewWillLeave'));
    find(to).dispatchEvent(new CustomEvent('ionViewDidEnter'));
    return document.activeElement;
  };
  let opening = 1;
  leadFocusToPages(() => opening);

  find('#list button').focus();
  expect(go('#list', '#stop')).toBe(find('#stop h1'));
  expect(go('#stop', '#list')).toBe(find('#list button'));
  go('#list', '#stop');
  opening = 2; // the same page, opened for another stop
  expect(go('#stop', '#list')).toBe(find('#list h1'));
  find('#list input').focus();
  expect(go('#list', '#stop')).toBe(find('#stop h1'));
  find('#tab').focus();
  expect(go('#stop', '#list')).toBe(find('#tab'));

  // A sheet has opened the page and closes after it: Ionic gives the focus back to the button below the sheet.
  go('#list', '#stop');
  find('#list button').focus();
  document.dispatchEvent(new CustomEvent('ionModalDidDismiss'));
  await vi.waitFor(() => expect(document.activeElement).toBe(find('#stop h1')));

  // A page may enter while a sheet is opening above it, before Ionic gives the focus to the sheet.
  (document.activeElement as HTMLElement).blur();
  document.body.append(document.createElement('ion-modal'));
  expect(go('#stop', '#list')).toBe(document.body);
});
