import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Service } from '@core/foundation/network/network';
import { MobilityCardComponent } from './mobility-card.component';
import { SharedComponentSlot } from './shared-component-config';
import { SharedComponentService } from './shared-component.service';

@Component({ selector: 'app-vosca-card', template: `Vosca {{ service()?.id }}` })
class VoscaCardComponent {
  readonly service = input<Service>();
}

it.each([
  ['aubrane:vosca', 'Vosca aubrane:vosca'],
  ['vosca', '(Carding Mobility) Pas de module de service implémenté pour : vosca'],
  ['aubrane:yondra', '(Carding Mobility) Pas de module de service implémenté pour : aubrane:yondra'],
])('shows for the service %s: %s', async (id, text) => {
  const modules = TestBed.inject(SharedComponentService);
  const card = { [SharedComponentSlot.MOBILITY_CARD_COMPONENT]: VoscaCardComponent };
  modules.addSharedComponentConfig({ serviceId: 'vosca', sourceId: null, availableComponents: card });
  modules.addSharedComponentConfig({ serviceId: 'yondra', sourceId: null, availableComponents: {} });
  const fixture = TestBed.createComponent(MobilityCardComponent, { bindings: [inputBinding('service', () => ({ id }))] });
  await fixture.whenStable();
  expect((fixture.nativeElement as HTMLElement).textContent).toContain(text);
});
