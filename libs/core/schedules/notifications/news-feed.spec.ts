/*
 * Parses small feeds, some with broken markup, and compares the items found.
 */
import { parseXmlString } from './news-feed';

/**
 * The title gives the channel a child element, so it is parsed as an object even without items.
 */
const items = (...texts: string[]) => {
  const feed = parseXmlString(`<rss version="2.0"><channel><title>Plume</title>${texts.join('')}</channel></rss>`);
  return feed.RSS?.CHANNEL?.[0].ITEM;
};

it('reads the items of the news feed in their order, even with unclosed tags', () => {
  const good =
    '<item><title> Ligne C3 </title><description><![CDATA[<p>En retard</p>]]></description><link>https://a.test</link></item>';
  const bad =
    '<item><title>Halles & port</title><description>Samedi.<br>Dès <b>9 h</b><p>Bonne <span class="notif-link" data-link="https://b.test">balade</description><link></link></item>';
  // The bad item comes first to prove that it doesn't swallow the good one. Its open `span` and
  // `p` are closed at the end of the description, while `br` gets no end tag.
  expect(items(bad, good)).toEqual([
    {
      TITLE: ['Halles & port'],
      DESCRIPTION: ['Samedi.<br>Dès <b>9 h</b><p>Bonne <span class="notif-link" data-link="https://b.test">balade</span></p>'],
      LINK: [''],
    },
    { TITLE: ['Ligne C3'], DESCRIPTION: ['<p>En retard</p>'], LINK: ['https://a.test'] },
  ]);
});

it('finds no items in an empty feed or another page, and throws for an incomplete feed', () => {
  expect(items()).toBeUndefined();
  expect(parseXmlString('<!doctype html><p>Not found').RSS).toBeUndefined();
  expect(() => parseXmlString('<rss><channel><item><title')).toThrow();
});
