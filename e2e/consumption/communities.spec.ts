/*
 * Plays both sides of a community by opening the app with one account after the other. In the
 * first test, the invitation passes from one to the other: its link is read from the backend's
 * outbox and shown to the app as a scanned code. In the second, a member is removed behind the
 * app's back, and the page has to notice.
 */
import { toScan } from '../support/app.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
const COMMUNITIES = '/account/communities';

/**
 * Questions to the passenger are answered in the toaster, so the search is limited to it.
 */
const answer = (page: Page, key: string) => page.locator('app-toaster').getByRole('button', { name: text(key) });
const confirm = (page: Page) => answer(page, 'other.yes').click();

test('a passenger creates a community and invites a friend by e-mail, who joins it, becomes co-administrator and leaves', async ({
  app,
  backend,
  page,
}) => {
  await app.open(COMMUNITIES, { account: 'complete' });
  await page.getByRole('button', { name: text('communities.list.create') }).click();
  // Looks in the form only: the former page, which has a button of the same name, is still visible for a moment.
  const create = page.locator('form').getByRole('button', { name: text('communities.create.button') });
  // A name of blanks alone doesn't count as a name.
  await page.getByRole('textbox').fill('  ');
  await expect(create).toBeDisabled();
  // The name looks like markup, but has to appear letter by letter. If it were rendered as HTML,
  // the row's text would lack the tags and the filter below would find nothing.
  await page.getByRole('textbox').fill('Les <i>voisins</i>');
  // Two quick taps may create one community only, which the count below checks.
  await create.dblclick();
  const rows = page.locator('app-my-communities li');
  await expect(rows.filter({ hasText: 'Les <i>voisins</i>' })).toHaveCount(1);
  await rows.filter({ hasText: 'voisins' }).getByRole('button').click();
  await page.getByRole('button', { name: text('communities.list.invite') }).click();
  // This is the passenger's own address in other capitals, and must be refused all the same.
  await page.getByRole('textbox').fill('Complete@Example.org');
  await page.getByRole('button', { name: text('communities.invite.email.send') }).click();
  await expect(page.getByText(text('communities.invite.email.sameEmail'))).toBeVisible();
  await page.getByRole('textbox').fill('subscribed@example.org');
  await page.getByRole('button', { name: text('communities.invite.email.send') }).click();
  await expect(page.getByText(text('communities.invite.email.confirm'))).toBeVisible();
  // The newest message is the last one in the outbox.
  const link = (await backend.outbox()).at(-1)?.link ?? '';

  const id = new URL(link).searchParams.get('communityId');
  // Wraps the link of the e-mail together with the inviter's name and the community's id, as the
  // content of the code to scan.
  const code = JSON.stringify({
    value: link,
    invitationInformations: { firstName: 'Camille', lastName: 'Morvan', communityId: id },
  });
  await toScan(page, code);
  await app.open(COMMUNITIES, { account: 'subscribed' });
  await page.getByRole('button', { name: text('communities.list.join') }).click();
  await page.getByRole('button', { name: text('communities.confirmation.accept') }).click();
  // The two members are the founder and the friend.
  await expect(page.locator('app-community-details li')).toHaveCount(2);

  await app.open(`${COMMUNITIES}/community/${id}`, { account: 'complete' });
  // Noé is the friend who has just joined. The switch on his page makes him co-administrator.
  await page.getByRole('button', { name: /Noé/ }).click();
  await page.locator('ion-toggle').click();
  await expect(page.getByText(text('communities.role.CO_ADMIN'))).toBeVisible();

  await app.open(`${COMMUNITIES}/community/${id}`, { account: 'subscribed' });
  // The friend sees the button for invitations now that he has the new role.
  await expect(page.getByRole('button', { name: text('communities.list.invite') })).toBeVisible();
  await page.getByRole('button', { name: text('communities.member.leave') }).click();
  await confirm(page);
  await expect(page.locator('app-my-communities li').filter({ hasText: 'voisins' })).toHaveCount(0);
});

test('a passenger who was removed from a community no longer sees its members', async ({ app, backend, page }) => {
  await app.open(`${COMMUNITIES}/community/tanneurs`, { account: 'subscribed' });
  await page.getByRole('button', { name: /Camille/ }).click();
  await expect(page.getByText(text('communities.member.buy'))).toBeVisible();

  // Removes the member by a direct request with the other passenger's token, while the app shows a
  // member's page. The app thus isn't told of the removal.
  const { access_token: token } = await backend.grant('complete', 'ostrel');
  const removal = `mutation { deleteMemberFromCommunity(input: { communityId: "tanneurs", userId: "subscribed" }) { id } }`;
  const headers = { authorization: `Bearer ${String(token)}` };
  expect((await page.request.post(`${backend.url}/graphql`, { headers, data: { query: removal } })).ok()).toBe(true);

  await page.goBack();
  // This text has to come first: only then does the missing name show that the members are hidden,
  // and not just still loading.
  await expect(page.locator('app-community-details').getByText(text('other.noAccess'))).toBeVisible();
  await expect(page.getByText('Camille')).toHaveCount(0);
});
