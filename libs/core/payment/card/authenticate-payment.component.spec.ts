/*
 * Checks that the component closes its modal with the bank's result only when both the sender's
 * window and the type of the message fit.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { AuthenticatePaymentComponent } from './authenticate-payment.component';

it('accepts the bank’s answer only from the page that it shows', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(AuthenticatePaymentComponent);
  fixture.componentRef.setInput('url', 'http://localhost:1/bank');
  // A plain element with the modal's tag name is enough, as the test needs just `dismiss`.
  const sheet = Object.assign(document.createElement('ion-modal'), { dismiss: vi.fn() });
  document.body.append(sheet);
  sheet.append(fixture.nativeElement as HTMLElement);
  await fixture.whenStable();
  const frame = sheet.querySelector('iframe')?.contentWindow;
  const stranger = document.body.appendChild(document.createElement('iframe')).contentWindow;
  // Built by hand to choose the `source`; dispatching is synchronous, so the expectations can
  // follow at once.
  const report = (source: Window | null | undefined, type = '3DS-authentication-info') =>
    window.dispatchEvent(new MessageEvent('message', { source, data: { type, value: 'success' } }));

  // Each of these two messages breaks just one of the conditions.
  report(stranger);
  report(frame, 'something else');
  expect(sheet.dismiss).not.toHaveBeenCalled();
  report(frame);
  expect(sheet.dismiss).toHaveBeenCalledWith({ data: { success: true }, dismissed: true });
});
