/*
 * Registers two modules, one with a card and one without, and then moves a single
 * MobilityCardComponent through four service ids. The expected text shows whether the module's
 * card or the fallback was drawn.
 */
import { Component, input, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Service } from '@core/foundation/network/network';
import { MobilityCardComponent } from './mobility-card.component';
import { SharedComponentSlot } from './shared-component-config';
import { SharedComponentService } from './shared-component.service';

@Component({ selector: 'app-vosca-card', template: `Vosca {{ service()?.id }}` })
class VoscaCardComponent {
  /**
   * `fillSlot` binds only inputs that the component declares, so the id in the text also proves
   * that the binding works.
   */
  readonly service = input<Service>();
}

const PLACEHOLDER = '(Carding Mobility) Pas de module de service implémenté pour : ';

it('shows the card that the service’s module provides, also after a change of service', async () => {
  const modules = TestBed.inject(SharedComponentService);
  const card = { [SharedComponentSlot.MOBILITY_CARD_COMPONENT]: VoscaCardComponent };
  modules.addSharedComponentConfig({ serviceId: 'vosca', sourceId: null, availableComponents: card });
  modules.addSharedComponentConfig({ serviceId: 'yondra', sourceId: null, availableComponents: {} });
  const service = signal({ id: 'aubrane:vosca' });
  const fixture = TestBed.createComponent(MobilityCardComponent, { bindings: [inputBinding('service', service)] });
  // The part after the colon selects the module: "aubrane:vosca" and "ostrel:vosca" both find
  // "vosca". The bare "vosca" finds none.
  for (const [id, text] of [
    ['aubrane:vosca', 'Vosca aubrane:vosca'],
    ['ostrel:vosca', 'Vosca ostrel:vosca'],
    ['vosca', `${PLACEHOLDER}vosca`],
    ['aubrane:yondra', `${PLACEHOLDER}aubrane:yondra`],
  ]) {
    service.set({ id });
    await fixture.whenStable();
    expect((fixture.nativeElement as HTMLElement).textContent?.trim()).toBe(text);
  }
});
