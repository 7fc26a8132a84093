/*
 * Turns the comment nodes of a server answer into the flat list of entries that the app keeps. The
 * nodes are first laid out in reading order, with replies behind their parent, and then each is
 * converted by itself. A gap in a node never stops the conversion: it becomes an empty text, zero,
 * false, null or undefined, depending on the field.
 */
import type { CommentEntry, PageInfo } from '../types';
import { textOf } from './token';

/**
 * Loosens one level only, so nested objects in the types below are wrapped again.
 */
type Loose<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type Connection = Loose<{ pageInfo: PageInfo; nodes: (CommentNode | null)[] }>;

/** A comment as the server tells it. A removed account or comment leaves gaps. */
export type CommentNode = { id: string } & Loose<{
  parent: Loose<{ id: string }>;
  body: string;
  createdAt: string;
  replyCount: number;
  author: Loose<{ id: string; username: string }>;
  editing: Loose<{ edited: boolean }>;
  actionCounts: Loose<{ reaction: Loose<{ total: number }> }>;
  viewerActionPresence: Loose<{ reaction: boolean; flag: boolean }>;
  tags: { code: string }[];
  depth: number;
  replies: Connection;
  revision: Loose<{ id: string }>;
}>;

/**
 * Anything that gives no number, such as undefined or "abc", counts as 0, and "7" as 7.
 */
export const countOf = (value: unknown) => Number(value) || 0;

/**
 * Drops null nodes and nodes without a usable id, so later code can rely on `id`.
 */
export const nodesOf = (connection?: Connection | null) =>
  (connection?.nodes ?? []).filter((node): node is CommentNode => Boolean(textOf(node?.id)));

/**
 * An anonymous reader has the empty `viewerId` and is the author of nothing. A date that can't be
 * parsed gives the timestamp 0, which sorts as the oldest.
 */
const transformComment = (node: CommentNode, viewerId: string): CommentEntry => ({
  id: node.id,
  replyTo: node.parent?.id || null,
  replyCount: countOf(node.replyCount),
  respectCount: countOf(node.actionCounts?.reaction?.total),
  author: textOf(node.author?.username),
  createdAt: textOf(node.createdAt),
  timestamp: Date.parse(textOf(node.createdAt)) || 0,
  body: textOf(node.body),
  isFeatured: node.tags?.[0]?.code === 'FEATURED',
  depth: countOf(node.depth),
  didRespect: Boolean(node.viewerActionPresence?.reaction),
  didReport: Boolean(node.viewerActionPresence?.flag),
  userIsAuthor: viewerId !== '' && node.author?.id === viewerId,
  repliesPageInfo: node.replies?.pageInfo ?? null,
  edited: Boolean(node.editing?.edited),
  revisionId: node.revision?.id ?? undefined,
});

/** Each comment, followed by the replies that came with it. */
const flattenReplies = (nodes: CommentNode[]): CommentNode[] =>
  nodes.flatMap((node) => (node.replyCount === 0 ? [node] : [node, ...flattenReplies(nodesOf(node.replies))]));

/**
 * Comments A, with replies B and C, and D come out as A, B, C, D. Only `replyTo` and `depth` still
 * tell the levels apart.
 */
const parseCoralComments = (nodes: CommentNode[], viewerId: string) =>
  flattenReplies(nodes).map((node) => transformComment(node, viewerId));

export const CoralTransform = { transformComment, parseCoralComments };
