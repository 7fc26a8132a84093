import { createSelector } from '@reduxjs/toolkit';
import { escapeUTF8 } from 'entities';
import type { ComponentProps } from 'react';
import { Elements, NativeHtml, onEvent } from '../../article/html';
import { useSelector } from '../../core';
import { ConfigSelectors, PlatformConstants } from '../../core/config';
import type { RootState } from '../../core/types';
import { getCommentFromAppState } from '../selectors';
import type { CommentEntry } from '../types';

const ALLOWED = ['br', 'a'];

/** Every tag is shown as its words alone, but for the few that comments may have. */
const getElements = createSelector(
  [(state: RootState) => ConfigSelectors.getCommentsConfig(state)?.elements ?? ALLOWED],
  (names) => {
    const allowed = names.map((name) => String(name).toLowerCase());
    const all = Object.entries(Elements);
    return {
      ...Object.fromEntries(all.map(([name]) => [name, Elements.TextOnlyElement])),
      Root: Elements.Root,
      DIV: Elements.DIVTEXT,
      Strong: Elements.Strong,
      ...Object.fromEntries(all.filter(([name]) => allowed.includes(name.toLowerCase()))),
    };
  },
);

const text = { fontSize: 13, lineHeight: 18 };

let CommentHtmlStyle: ComponentProps<typeof NativeHtml>['styleSheet'];

/** Over the product's styles for HTML. Built at the first use: this file may load before the product's constants. */
const getHtmlStyle = () => {
  CommentHtmlStyle ??= {
    a: text,
    div: { ...text, textAlign: 'left', color: PlatformConstants.instance.style.comment.color },
    strong: { fontSize: text.fontSize },
    p: { ...text, textAlign: 'left', marginTop: 0, marginBottom: 0 },
  };
  return CommentHtmlStyle;
};

/** A reply begins with the name of who is answered. */
const markupOf = (body: string, answered?: string) => {
  const prefix = answered ? `<strong>${escapeUTF8(answered)}</strong> ` : '';
  if (!body.toLowerCase().startsWith('<div')) return `<div>${prefix}${body}</div>`;
  // As a plain replacement, a "$" in the name would be a pattern.
  return body.replace('<div>', () => `<div>${prefix}`);
};

export const CommentBody = ({ comment }: { comment: CommentEntry }) => {
  const elements = useSelector(getElements);
  const answered = useSelector((state) => getCommentFromAppState(comment.replyTo)(state)?.author);
  const html = markupOf(comment.body, answered);
  return (
    <NativeHtml atOnce elements={elements} eventHandler={onEvent} html={html} key={html} styleSheet={getHtmlStyle()} />
  );
};
