import type { NewsFeed, RssFeedItem } from './news-feed';

export const itemsOf = (feed?: NewsFeed): RssFeedItem[] => feed?.RSS?.CHANNEL?.[0]?.ITEM ?? [];

/** The feed gives its items no id: title and text tell them apart. */
export const keyOf = ({ TITLE, DESCRIPTION }: RssFeedItem): string => [TITLE?.[0], DESCRIPTION?.[0]].join('\n');
