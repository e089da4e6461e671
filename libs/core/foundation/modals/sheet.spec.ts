/*
 * Opens sheets through `ModalService` in `ion-modal` elements and checks who gets the answer,
 * which sheet closes, and what keeps one from opening. A sheet goes from its description through
 * `ask` to a drawn button, whose click closes it by `thisSheet`. The last test is about types
 * alone.
 */
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { ModalService } from './modal.service';
import { sheet } from './sheet';
import { thisSheet } from './this-sheet.base';

@Component({ template: '<button>Help</button>' })
class HelpComponent {}

@Component({ template: `<button (click)="sheet.close(seats()[1])">{{ seats() }}</button>` })
class SeatsComponent {
  /**
   * The empty default lets the component be drawn on a page without seats; its click then passes
   * undefined to `close`.
   */
  readonly seats = input<string[]>([]);
  protected readonly sheet = thisSheet<typeof SEATS>();
}
const load = async () => SeatsComponent;
const SEATS = sheet<{ seats: string[] }, string>(load, { id: 'seats' });
const HELP = sheet(async () => HelpComponent, { id: 'help' });

const button = (id: string) => document.querySelector<HTMLElement>(`#${id}.show-modal button`);
const stands = (id: string) => vi.waitFor(() => expect(button(id)).toBeTruthy());
const settle = () => new Promise((resolve) => setTimeout(resolve, 50));

// Without `useSetInputAPI`, Ionic would assign the given array over the signal input, and
// `seats()` in the template would fail.
beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [provideIonicAngular({ animated: false, useSetInputAPI: true }), provideTranslateService()],
  }),
);

it('closes a sheet below another one with its answer, which only the first caller gets', async () => {
  const modals = TestBed.inject(ModalService);
  // Both calls come before the component is loaded, so the second gets the modal that the first is
  // opening. They share one list of answers, `['aisle']`: the first takes it out, the second finds
  // the list empty.
  const [first, hasty] = [1, 2].map(() => modals.ask(SEATS, { seats: ['window', 'aisle'] }));
  await stands('seats');
  expect(button('seats')?.textContent).toBe('window,aisle');
  const help = modals.ask(HELP);
  await stands('help');
  // The help sheet lies on top here, so closing the top sheet would close the wrong one.
  button('seats')?.click();
  expect([await first, await hasty]).toEqual(['aisle', undefined]);
  expect(button('help')).toBeTruthy();
  await modals.disable();
  expect(await help).toBeUndefined();
});

it('closes no sheet when the component stands on a page', async () => {
  // This element has no `ion-modal` around it, so `close` finds nothing to dismiss.
  const page = TestBed.createComponent(SeatsComponent).nativeElement as HTMLElement;
  void TestBed.inject(ModalService).ask(HELP);
  await stands('help');
  await settle();
  page.querySelector('button')?.click();
  await settle();
  expect(button('help')).toBeTruthy();
});

it('doesn’t open a sheet if all sheets were closed while its component was loading', async () => {
  const modals = TestBed.inject(ModalService);
  // The 20 ms leave time for `closeAll` to take the sheet out of `coming` before its component is
  // there.
  const late = sheet(() => new Promise<typeof HelpComponent>((resolve) => setTimeout(() => resolve(HelpComponent), 20)));
  const answer = modals.ask(late);
  await modals.closeAll();
  expect(await answer).toBeUndefined();
  expect(document.querySelector('ion-modal.show-modal')).toBeNull();
});

it('checks the types of what a sheet is given and answers', () => {
  const modals = TestBed.inject(ModalService);
  const refused = () => [
    // @ts-expect-error no such input
    sheet<{ seat: string[] }>(load),
    // @ts-expect-error the input takes texts
    sheet<{ seats: number[] }>(load),
    // @ts-expect-error seats are needed
    modals.ask(SEATS),
    // @ts-expect-error it is given nothing
    modals.ask(HELP, { seats: [] }),
    // @ts-expect-error it answers with a text
    thisSheet<typeof SEATS>().close(1),
  ];
  expect(refused).toBeTypeOf('function');
});
