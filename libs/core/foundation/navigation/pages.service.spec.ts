/*
 * Checks how `PagesService` ties data to the opening of a page rather than to its address alone.
 * The tests navigate with Angular's router over empty pages, then ask the service what a page
 * would ask: its data, its opening, whether it is still in view, or the way back. A signal in
 * place of the token store tells who is signed in.
 */
import { Location } from '@angular/common';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { pageLink, withParams } from './page-link';
import { PagesService } from './pages.service';

@Component({ template: '' })
class EmptyPage {}

const memberLink = pageLink<{ role: string }, 'id'>('/members/:id', '/members');
/**
 * The slash in the id is encoded, giving `/members/a%2Fb`. Unencoded, it would add a path segment,
 * and the route `members/:id` would not match.
 */
const member = withParams(memberLink, { id: 'a/b' });

const setUp = () => {
  const owner = signal<string | undefined>(undefined);
  const paths = ['home', 'members', 'members/:id'];
  TestBed.configureTestingModule({
    providers: [
      provideRouter(paths.map((path) => ({ path, component: EmptyPage }))),
      { provide: TokenStoreService, useValue: { owner } },
    ],
  });
  const router = TestBed.inject(Router);
  // The router otherwise starts to listen at its initial navigation, which these tests don't run.
  // Without this, `Location.back()` would change the address but not the page.
  router.setUpLocationChangeListener();
  // Going back only starts a navigation, so a test has to wait a turn before it looks at the
  // result.
  const settle = () => new Promise((done) => setTimeout(done));
  const goBack = async () => {
    TestBed.inject(Location).back();
    await settle();
  };
  return { owner, pages: TestBed.inject(PagesService), router, settle, goBack };
};

it('returns the data with which a page was opened, also at each return to it', async () => {
  const { pages, router, goBack } = setUp();
  await pages.open(member, { role: 'ADMIN' });
  expect([router.url, pages.enter(memberLink)]).toEqual(['/members/a%2Fb', { role: 'ADMIN' }]);
  const first = pages.getOpeningId();
  await router.navigateByUrl('/home');
  await pages.open(member, { role: 'USER' });
  expect([pages.enter(memberLink), pages.getOpeningId() === first]).toEqual([{ role: 'USER' }, false]);
  // The history holds member (ADMIN), home, member (USER). Two steps back lead to the first
  // opening, whose address is the same as that of the last.
  await goBack();
  await goBack();
  expect([pages.enter(memberLink), pages.getOpeningId()]).toEqual([{ role: 'ADMIN' }, first]);
  // Some back buttons navigate to the address again, without an opening.
  await router.navigateByUrl('/home');
  // The address alone leads to the data of the opening last returned to, ADMIN, not to that of the
  // latest one, USER.
  await router.navigateByUrl('/members/a%2Fb');
  expect([pages.enter(memberLink), pages.getOpeningId()]).toEqual([{ role: 'ADMIN' }, first]);
});

it.each([
  ['stays on the page that was opened meanwhile', '/home', '/home'],
  ['leaves the page if it was opened by a link from outside', '/members/1', '/members'],
])('returns no data for a page that wasn’t opened with any, and %s', async (_, address, url) => {
  const { pages, router, settle } = setUp();
  await pages.open(pageLink(address), {});
  // Both cases read by `memberLink`, but only in the second does the current address belong to it,
  // so only there does its `otherwise`, `/members`, apply.
  const given = pages.enter(memberLink);
  await settle();
  expect([given, router.url]).toEqual([{}, url]);
});

it('tells whether the passenger is still on a page', async () => {
  const { pages, goBack } = setUp();
  await pages.open(pageLink('/home'), {});
  await pages.open(member, { role: 'ADMIN' });
  const isHere = pages.followPage();
  expect(isHere()).toBe(true);
  await goBack();
  expect(isHere()).toBe(false);
  // The same address again is a new opening, so the earlier `isHere` stays false.
  await pages.open(member, { role: 'ADMIN' });
  expect(isHere()).toBe(false);
});

// The columns are the owner at the opening, the owner at the return, and the address where the
// passenger ends up. Signing in as a visitor keeps the data; signing out or changing the passenger
// loses it.
it.each([
  ['a visitor', undefined, 'anna', '/members/1'],
  ['the same passenger', 'anna', 'anna', '/members/1'],
  ['the former passenger', 'anna', undefined, '/members'],
  ['another passenger', 'anna', 'ben', '/members'],
])('returns a page’s data only to the passenger or visitor who opened it: opened by %s', async (_, before, now, url) => {
  const { owner, pages, router, settle, goBack } = setUp();
  owner.set(before);
  await pages.open(withParams(memberLink, { id: '1' }), { role: 'ADMIN' });
  await router.navigateByUrl('/home');
  owner.set(now);
  await goBack();
  const given = pages.enter(memberLink);
  await settle();
  // The expected data follows from the address: `/members` means that the page was refused its
  // data and left.
  expect([given, router.url]).toEqual([url === '/members' ? {} : { role: 'ADMIN' }, url]);
});

it('goes back in the history only if the page was opened from the wanted one', async () => {
  const { pages, router, settle } = setUp();
  await router.navigateByUrl('/members');
  await pages.open(withParams(memberLink, { id: '1' }), { role: 'ADMIN' });
  // The page before is `/members`, so a wish for `/home` is turned down and the history stays as
  // it is.
  expect(pages.goBack('/home')).toBe(false);
  expect(pages.goBack('/members')).toBe(true);
  await settle();
  // The trigger `popstate` proves a step back in the history; a new navigation to `/members` would
  // show `imperative`.
  expect([router.url, router.lastSuccessfulNavigation()?.trigger, pages.goBack()]).toEqual(['/members', 'popstate', false]);
});
