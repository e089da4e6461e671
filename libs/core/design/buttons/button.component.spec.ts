/*
 * Checks that the main button lets one press through and swallows the rest, counted inside a real
 * form, and that its spinner stays visible on a coloured button.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DsButtonComponent } from './button.component';

@Component({
  imports: [DsButtonComponent],
  template: `
    <form (submit)="submits = submits + 1; $event.preventDefault()">
      <app-ds-button
        text="Payer"
        [isSubmitBtn]="true"
        [hasLoader]="hasLoader()"
        [disabled]="isDisabled()"
        (clickElement)="clicks = clicks + 1"
        (click)="taps = taps + 1"
      />
    </form>
  `,
})
class PayForm {
  readonly hasLoader = signal(false);
  readonly isDisabled = signal(false);
  clicks = 0;
  /**
   * Counts native clicks that bubble out of the button, so it shows whether `press` stopped an
   * ignored one.
   */
  taps = 0;
  submits = 0;
}

it('reacts to a double tap once, and neither reacts nor submits its form while it is busy or disabled', async () => {
  const fixture = TestBed.createComponent(PayForm);
  const page = fixture.componentInstance;
  // A browser submits a form only while it is connected to the document.
  document.body.append(fixture.nativeElement as HTMLElement);
  const press = async () => {
    // Lets the signals set since the last press reach the button before it is clicked.
    await fixture.whenStable();
    const button = (fixture.nativeElement as HTMLElement).querySelector('button');
    button?.click();
    button?.click(); // a double tap
  };
  await press();
  page.hasLoader.set(true);
  await press();
  page.hasLoader.set(false);
  page.isDisabled.set(true);
  await press();
  // Only the very first click counts: the second comes before the button's timeout has run, and
  // the later four meet an inert button.
  expect([page.clicks, page.taps, page.submits]).toEqual([1, 1, 1]);
  fixture.destroy();
});

it('shows a busy button’s spinner in another colour than the background', async () => {
  const fixture = TestBed.createComponent(DsButtonComponent);
  fixture.componentRef.setInput('background', 'navy');
  fixture.componentRef.setInput('hasLoader', true);
  await fixture.whenStable();
  const disc = (fixture.nativeElement as HTMLElement).querySelector<SVGElement>('.disc');
  // A disc in the button's own colour would blend into it.
  expect(disc?.style.fill).not.toBe('navy');
});
