import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { RichTextComponent } from './rich-text.component';

const open = vi.fn();

async function render(html: string) {
  TestBed.configureTestingModule({ providers: [{ provide: BrowserService, useValue: { open } }] });
  const fixture = TestBed.createComponent(RichTextComponent, { bindings: [inputBinding('html', () => html)] });
  const text = (fixture.nativeElement as HTMLElement).querySelector('div') as HTMLElement;
  await vi.waitFor(async () => {
    await fixture.whenStable();
    expect(text.innerHTML).not.toBe('');
  });
  return text;
}

it('keeps what a text needs, and nothing that runs or poses as the app', async () => {
  const text = await render(
    '<p style="color: red" onclick="alert(1)">En <b>retard</b><img src="x" onerror="alert(2)"></p>' +
      '<script>alert(3)</script><style>*{}</style><form><input name="password"></form><a href="javascript:alert(4)">ici</a>',
  );
  expect(text.innerHTML).toBe('<p style="color: red">En <b>retard</b><img src="x"></p><a>ici</a>');
});

it('opens each link once, in the one opener, and leaves the page where it is', async () => {
  const text = await render(
    '<a href="https://a.test">A</a> <span class="notif-link" data-link="https://b.test"><i>B</i></span> C',
  );
  const tapped = vi.fn();
  text.parentElement?.parentElement?.addEventListener('click', tapped);
  const isLeft = [...text.querySelectorAll('a, i')].map((link) =>
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
  );
  expect(open.mock.calls).toEqual([['https://a.test'], ['https://b.test']]);
  expect([isLeft, tapped.mock.calls.length]).toEqual([[false, false], 0]);
});
