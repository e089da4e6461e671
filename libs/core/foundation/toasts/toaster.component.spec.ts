import { effect } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ToasterComponent } from './toaster.component';
import { ToasterService } from './toaster.service';

describe('ToasterComponent', () => {
  let fixture: ComponentFixture<ToasterComponent>;
  let toaster: ToasterService;

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    toaster = TestBed.inject(ToasterService);
    fixture = TestBed.createComponent(ToasterComponent);
  });
  afterEach(() => vi.useRealTimers());

  const text = () => {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('.text')?.textContent?.trim();
  };

  it('shows the latest of equals, then drops what waited', async () => {
    toaster.enabled({ content: 'one' });
    await vi.advanceTimersByTimeAsync(2000);
    toaster.enabled({ content: 'two' });
    toaster.enabled({ content: 'nice to see you', onlyAlone: true });
    await vi.advanceTimersByTimeAsync(2900);
    expect(text()).toBe('two');
    expect(fixture.componentInstance.getCurrentQueue()).toBe(2);
    await vi.advanceTimersByTimeAsync(3400);
    expect(text()).toBeUndefined();
    expect(fixture.componentInstance.getCurrentQueue()).toBe(0);
  });

  it('lets an effect tell something without running it again for each toast', () => {
    const tell = vi.fn(() => toaster.enabled({ content: 'lost' }));
    TestBed.runInInjectionContext(() => effect(tell));
    expect(text()).toBe('lost');
    toaster.enabled({ content: 'news' });
    expect([text(), tell.mock.calls.length]).toEqual(['news', 1]);
  });

  it('shows after a closing what arrived during it', async () => {
    toaster.enabled({ content: 'one' });
    await vi.advanceTimersByTimeAsync(3200);
    toaster.enabled({ content: 'late', priority: 3 });
    await vi.advanceTimersByTimeAsync(300);
    expect(text()).toBe('late');
    await vi.advanceTimersByTimeAsync(2800);
    expect(text()).toBe('late');
  });

  it('gives way to a higher priority, which stays its own full time', async () => {
    toaster.enabled({ content: 'plain', time: 5000 });
    await vi.advanceTimersByTimeAsync(2000);
    toaster.enabled({ content: 'urgent', priority: 3, time: 4000 });
    expect(text()).toBe('urgent');
    await vi.advanceTimersByTimeAsync(3900);
    expect(text()).toBe('urgent');
  });

  it('lets everything else take the place of a nicety', () => {
    toaster.enabled({ content: 'nice to see you', onlyAlone: true });
    expect(text()).toBe('nice to see you');
    toaster.enabled({ content: 'news' });
    expect(text()).toBe('news');
  });

  it('replaces what is out of date, a question too', () => {
    for (const content of ['unfinished', 'paid']) toaster.enabled({ id: 'payment', content, actions: [{ text: 'see' }] });
    expect(text()).toBe('paid');
  });

  it('waits for an answer, closes, then runs the answer’s own callback', async () => {
    const [no, yes] = [vi.fn(), vi.fn()];
    toaster.enabled({ content: 'sure?', time: null, actions: [{ text: 'other.no' }, { text: 'other.yes' }] }, [no, yes]);
    toaster.enabled({ content: 'news' });
    await vi.advanceTimersByTimeAsync(900_000);
    expect(text()).toBe('sure?');
    (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.action')[1].click();
    expect(yes).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(400);
    expect(yes).toHaveBeenCalledOnce();
    expect(no).not.toHaveBeenCalled();
    expect(text()).toBeUndefined();
  });

  it('draws no script or handler that a text brings along', () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    toaster.enabled({ content: 'Hello <b>you</b><img src="x" onerror="alert(1)">' });
    text();
    const drawn = (fixture.nativeElement as HTMLElement).querySelector('.text')?.innerHTML;
    expect(drawn).toContain('<b>you</b>');
    expect(drawn).not.toContain('onerror');
  });
});
