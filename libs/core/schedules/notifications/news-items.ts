import type { NewsFeed, RssFeedItem } from './news-feed';

export const itemsOf = (feed?: NewsFeed): RssFeedItem[] => feed?.RSS?.CHANNEL?.[0]?.ITEM ?? [];

/** Identifies an item by title and text, since the feed has no ids. */
export const keyOf = ({ TITLE, DESCRIPTION }: RssFeedItem): string => [TITLE?.[0], DESCRIPTION?.[0]].join('\n');
