/*
 * Drives the toaster through its service: the tests show toasts with `enabled`, move a fake clock
 * and compare the text that the component draws. The component subscribes as soon as `beforeEach`
 * creates it, so a toast reaches it within the call to `enabled`. Many expectations rest on two
 * durations: a plain toast stays for 3000 ms, then takes 400 ms to leave.
 */
import { effect } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ToasterComponent } from './toaster.component';
import { ToasterService } from './toaster.service';

describe('ToasterComponent', () => {
  let fixture: ComponentFixture<ToasterComponent>;
  let toaster: ToasterService;

  beforeEach(() => {
    // The fake clock must be in place before the component starts a timer, or advancing it would
    // not close a toast.
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    toaster = TestBed.inject(ToasterService);
    fixture = TestBed.createComponent(ToasterComponent);
  });
  afterEach(() => vi.useRealTimers());

  // Changed signals reach the page only through change detection, so it runs before each look.
  // Undefined means that no toast is drawn.
  const text = () => {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('.text')?.textContent?.trim();
  };

  it('shows the latest of several toasts of equal priority, and drops the waiting ones', async () => {
    toaster.enabled({ content: 'one' });
    await vi.advanceTimersByTimeAsync(2000);
    toaster.enabled({ content: 'two' });
    toaster.enabled({ content: 'nice to see you', onlyAlone: true });
    // "two" came at 2000 ms and stays until 5000, so it is still there at 4900. The queue holds
    // "one" and "two"; the `onlyAlone` toast was dropped on arrival.
    await vi.advanceTimersByTimeAsync(2900);
    expect(text()).toBe('two');
    expect(fixture.componentInstance.getCurrentQueue()).toBe(2);
    await vi.advanceTimersByTimeAsync(3400);
    expect(text()).toBeUndefined();
    expect(fixture.componentInstance.getCurrentQueue()).toBe(0);
  });

  it('doesn’t run an effect that shows a toast again for the next toast', () => {
    const tell = vi.fn(() => toaster.enabled({ content: 'lost' }));
    // The effect runs in the change detection that `text` starts. If it tracked the signals that
    // the component reads while adding a toast, "news" would run it again and bring "lost" back.
    TestBed.runInInjectionContext(() => effect(tell));
    expect(text()).toBe('lost');
    toaster.enabled({ content: 'news' });
    expect([text(), tell.mock.calls.length]).toEqual(['news', 1]);
  });

  it('shows a toast that arrived while the former one was closing', async () => {
    toaster.enabled({ content: 'one' });
    // At 3200 ms "one" is leaving, so "late" only joins the queue. It shows at 3400 and stays
    // until 6400; the last look is at 6300.
    await vi.advanceTimersByTimeAsync(3200);
    toaster.enabled({ content: 'late', priority: 3 });
    await vi.advanceTimersByTimeAsync(300);
    expect(text()).toBe('late');
    await vi.advanceTimersByTimeAsync(2800);
    expect(text()).toBe('late');
  });

  it('replaces a toast by one of higher priority, which stays for its full time', async () => {
    toaster.enabled({ content: 'plain', time: 5000 });
    await vi.advanceTimersByTimeAsync(2000);
    toaster.enabled({ content: 'urgent', priority: 3, time: 4000 });
    expect(text()).toBe('urgent');
    // This is 5900 ms after the start: the timer of "plain" would have ended at 5000, while
    // "urgent" lasts until 6000.
    await vi.advanceTimersByTimeAsync(3900);
    expect(text()).toBe('urgent');
  });

  it('replaces a toast marked "onlyAlone" by any other', () => {
    toaster.enabled({ content: 'nice to see you', onlyAlone: true });
    expect(text()).toBe('nice to see you');
    toaster.enabled({ content: 'news' });
    expect(text()).toBe('news');
  });

  it('replaces a toast by a newer one with the same id, even if it has buttons', () => {
    for (const content of ['unfinished', 'paid']) toaster.enabled({ id: 'payment', content, actions: [{ text: 'see' }] });
    expect(text()).toBe('paid');
  });

  it('keeps a question open until it is answered, and then runs the callback of that answer', async () => {
    const [no, yes] = [vi.fn(), vi.fn()];
    toaster.enabled({ content: 'sure?', time: null, actions: [{ text: 'other.no' }, { text: 'other.yes' }] }, [no, yes]);
    toaster.enabled({ content: 'news' });
    // A question without a time of its own closes after 1,000,000 ms, so this wait must stay below
    // that.
    await vi.advanceTimersByTimeAsync(900_000);
    expect(text()).toBe('sure?');
    (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.action')[1].click();
    expect(yes).not.toHaveBeenCalled();
    // The callback runs only once the toast has left. "news" was already waiting when the closing
    // began, so it is dropped and the screen stays empty.
    await vi.advanceTimersByTimeAsync(400);
    expect(yes).toHaveBeenCalledOnce();
    expect(no).not.toHaveBeenCalled();
    expect(text()).toBeUndefined();
  });

  it('removes scripts and event handlers from a toast’s text', () => {
    // Angular warns on the console in development mode when it strips markup.
    vi.spyOn(console, 'warn').mockReturnValue();
    toaster.enabled({ content: 'Hello <b>you</b><img src="x" onerror="alert(1)">' });
    text();
    const drawn = (fixture.nativeElement as HTMLElement).querySelector('.text')?.innerHTML;
    expect(drawn).toContain('<b>you</b>');
    expect(drawn).not.toContain('onerror');
  });
});
