import sax from 'sax';

/** An item of the feed: the texts of its child elements by name. */
export interface RssFeedItem {
  TITLE?: string[];
  /** Text of the item, as HTML. */
  DESCRIPTION?: string[];
  LINK?: string[];
  [name: string]: string[] | undefined;
}

/** The feed as parsed. Element names are in capitals, and each name has a list, since elements may repeat. */
export interface NewsFeed {
  RSS?: { CHANNEL?: { ITEM?: RssFeedItem[] }[] };
}

interface Element {
  name: string;
  text: string;
  children: Record<string, unknown[]>;
}

const WITHOUT_END = ['BR', 'HR', 'IMG'];

/**
 * Parses the network's news feed. Its texts contain HTML with unclosed tags and missing quotes. Everything inside an item's
 * elements is therefore read as text, so that a bad item loses no words and doesn't swallow the next one.
 */
export function parseXmlString(text: string): NewsFeed {
  const reader = sax.parser(false);
  const open: Element[] = [{ name: '', text: '', children: {} }];
  const here = () => open[open.length - 1];
  const isInsideText = () => open.at(-2)?.name === 'ITEM';

  reader.onopentag = ({ name, attributes }) => {
    if (!isInsideText()) return void open.push({ name, text: '', children: {} });
    const quoted = Object.entries(attributes).map(
      ([key, value]) => ` ${key.toLowerCase()}="${String(value).replaceAll('"', '&quot;')}"`,
    );
    here().text += `<${name.toLowerCase()}${quoted.join('')}>`;
  };
  reader.ontext = reader.oncdata = (part) => void (here().text += part);
  reader.onclosetag = (name) => {
    if (isInsideText() && name !== here().name) {
      if (!WITHOUT_END.includes(name)) here().text += `</${name.toLowerCase()}>`;
      return;
    }
    const closed = open.pop();
    if (!closed) return;
    const value = Object.keys(closed.children).length ? closed.children : closed.text.trim();
    here().children[name] = [...(here().children[name] ?? []), value];
  };
  reader.onerror = (error) => {
    throw error;
  };
  reader.write(text).close();
  return { RSS: here().children['RSS']?.[0] } as NewsFeed;
}
