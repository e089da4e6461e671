/*
 * Checks `app-rich-text` with the real DOMPurify and a stubbed browser service. Each test renders
 * a text through `render`, which returns the inner `div` once it has content. The tests share
 * `file`, `open` and `tell`, and the one about the lost library has to run first, since it starts
 * with `file.isLost` true and leaves it false for the others.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { RichTextComponent } from './rich-text.component';

const open = vi.fn();
const tell = vi.fn();
/** Whether the file with DOMPurify gets lost on its way. */
const file = vi.hoisted(() => ({ isLost: true }));
// The getter decides at each read whether the library is there. A module is imported once and then
// kept, so a mock that threw while loading could not recover for the second try.
vi.mock('dompurify', async (original) => {
  const { default: library } = await original<{ default: object }>();
  return {
    get default() {
      if (file.isLost) throw new Error('lost');
      return library;
    },
  };
});

async function render(html: string) {
  TestBed.configureTestingModule({
    providers: [
      { provide: BrowserService, useValue: { open } },
      { provide: LostFileService, useValue: { tell } },
    ],
  });
  const fixture = TestBed.createComponent(RichTextComponent, { bindings: [inputBinding('html', () => html)] });
  const text = (fixture.nativeElement as HTMLElement).querySelector('div') as HTMLElement;
  // The text appears some time after the first rendering, when the library has loaded and the
  // async pipe has its value, so an empty `div` means waiting on.
  await vi.waitFor(async () => {
    await fixture.whenStable();
    expect(text.innerHTML).not.toBe('');
  });
  return text;
}

// Comes first: once the file is there, it is kept.
it('shows a text although the library that cleans it can’t be loaded at first', async () => {
  // While timers are faked, `vi.waitFor` moves them on at each check, so a pause by `setTimeout`
  // costs no real time.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  // Being told of the loss brings the file back, so the next try succeeds and one call is
  // expected.
  tell.mockImplementation(() => (file.isLost = false));
  const text = await render('<b>En retard</b>');
  vi.useRealTimers();
  expect([text.innerHTML, tell.mock.calls.length]).toEqual(['<b>En retard</b>', 1]);
});

it('keeps formatting and pictures of a text, and removes scripts, styles and forms', async () => {
  const text = await render(
    '<p style="color: red" onclick="alert(1)">En <b>retard</b><img src="x" onerror="alert(2)"></p>' +
      '<script>alert(3)</script><style>*{}</style><form><input name="password"></form><a href="javascript:alert(4)">ici</a>',
  );
  // The link keeps its text but loses its `javascript:` address, while script and style vanish
  // with their content.
  expect(text.innerHTML).toBe('<p style="color: red">En <b>retard</b><img src="x"></p><a>ici</a>');
});

it('opens the links of a text outside the app, each once', async () => {
  const text = await render(
    '<a href="https://a.test">A</a> <span class="notif-link" data-link="https://b.test"><i>B</i></span> C',
  );
  const tapped = vi.fn();
  // Listens on the parent of `app-rich-text`, where a click would arrive if `openLink` didn't stop
  // it.
  text.parentElement?.parentElement?.addEventListener('click', tapped);
  // `dispatchEvent` returns false when the default action was prevented. The tap on `<i>` shows
  // that the link is also found from an element inside it.
  const isLeft = [...text.querySelectorAll('a, i')].map((link) =>
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
  );
  expect(open.mock.calls).toEqual([['https://a.test'], ['https://b.test']]);
  expect([isLeft, tapped.mock.calls.length]).toEqual([[false, false], 0]);
});
