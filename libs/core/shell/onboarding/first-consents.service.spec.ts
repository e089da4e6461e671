import { TestBed } from '@angular/core/testing';
import { UserService } from '@core/identity/user/user.service';
import { FirstConsentsService } from './first-consents.service';

it('saves consents in their order, even if an earlier one is slow or fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Delays in milliseconds, where 0 also means a refusal. Without turns, the third answer (10)
  // would be stored before the first (40).
  const answers = [40, 0, 10];
  const stored: boolean[] = [];
  const createConsent = async (_id: string, consent: boolean) => {
    const delayMs = answers.shift();
    await new Promise((resolve) => setTimeout(resolve, delayMs));
    if (!delayMs) throw new Error('refused');
    stored.push(consent);
  };
  TestBed.configureTestingModule({
    providers: [{ provide: UserService, useValue: { createConsent } }],
  });
  const consents = TestBed.inject(FirstConsentsService);
  for (const isTicked of [false, true, true]) consents.send('app:CGU', isTicked);
  await vi.waitFor(() => expect(stored).toEqual([false, true]));
});
