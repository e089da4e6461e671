/*
 * Follows one status bar from a waiting colour to a painted one, with a fake plugin that records
 * what it is told. The toast count is a plain variable that the service asks for at each change of
 * colour.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { EnvService } from '@core/foundation/environment/env.service';
import { StatusbarService } from './statusbar.service';

const bar = vi.hoisted(() => ({ setOverlaysWebView: vi.fn(), setBackgroundColor: vi.fn(), setStyle: vi.fn() }));
vi.mock('@capacitor/status-bar', () => ({ StatusBar: bar, Style: { Dark: 'light figures', Light: 'dark figures' } }));

it('takes the page’s colour with readable symbols once no toast is shown', () => {
  // The service attaches `catch` to each result, so the fakes must return promises.
  for (const call of Object.values(bar)) call.mockResolvedValue(undefined);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: DeviceService, useValue: { isNative: true, getPlatformDevice: () => PlatformEnum.ANDROID } },
      { provide: EnvService, useValue: { getEnv: () => ({ statusBar: '#194894', lightContent: true }) } },
    ],
  });
  const painted = () => [bar.setBackgroundColor.mock.lastCall?.[0].color, bar.setStyle.mock.lastCall?.[0].style];
  let toasts = 1;
  const statusbar = TestBed.inject(StatusbarService);

  statusbar.initStatusBar({ getCurrentQueue: () => toasts });
  // The start page "/" has its own colour, but with one toast in the queue it is only saved.
  expect(painted()).toEqual([undefined, undefined]);
  toasts = 0;
  statusbar.paintWaiting();
  // That colour is the light one, so `lightContent` is false and the style is `Style.Light`.
  expect(painted()).toEqual(['#EBEBEB', 'dark figures']);
  statusbar.setStatusBar('#194894', true, true);
  expect(painted()).toEqual(['#194894', 'light figures']);
});
