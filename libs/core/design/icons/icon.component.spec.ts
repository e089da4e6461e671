/*
 * Renders one icon per row and looks for the element it should produce: an `i` with the class
 * names, an inline drawing, or nothing for an empty or missing icon.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Icon } from './icon';
import { IconEnum } from './icon-enum';
import { IconComponent } from './icon.component';

it.each<[string, Icon | null | undefined, string | null]>([
  ['a glyph', 'fak fa-ok', 'i.fak.fa-ok'],
  ['a vector drawing', IconEnum.FAR.faBus, 'i svg path'],
  ['nothing for an empty text', '', null],
  ['nothing for a service without an icon', IconEnum.SERVICES['UNKNOWN'], null],
])('draws %s', async (_, icon, drawn) => {
  const fixture = TestBed.createComponent(IconComponent, { bindings: [inputBinding('icon', () => icon)] });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // Without a selector, the host must have no child element at all.
  expect(drawn ? host.querySelector(drawn) : host.firstElementChild).toEqual(drawn ? expect.any(Element) : null);
});
