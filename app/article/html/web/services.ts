/*
 * Describes how posts of outside services are framed: the address a page is loaded under, its
 * mark, its size limits and the scripts it needs. `nativeEl` turns such settings into a `Web`
 * embed, while the two templates at the end are chosen by searching the markup.
 */
import { deployment } from '../../../../deployments';
import type { ScriptTemplate, TemplateScripts } from './template';
import type { EmbedIcon } from './Web';

/** How the posts of an outside service are shown. */
export interface EmbedSettings {
  /** The page is loaded as one of this address. */
  BASE_URL: string;
  /**
   * Left out, the embed shows the puzzle piece of `Web`.
   */
  ICON?: EmbedIcon;
  PAD_HEIGHT: number;
  TEMPLATE_SCRIPTS: TemplateScripts;
  WEBVIEW_MAX_WIDTH: number;
}

const { embeds } = deployment;

/**
 * `attributes` must end with a space, because `src` follows directly: 'async ' gives `<script
 * async src="…">`.
 */
const script = (address: string, attributes = '') => `<script ${attributes}src="${address}"></script>`;
/**
 * Spread first, so a service's own value wins: `twitter` narrows 620 to 500.
 */
const common = { PAD_HEIGHT: 2, TEMPLATE_SCRIPTS: {}, WEBVIEW_MAX_WIDTH: 620 };

export const infogram: EmbedSettings = {
  ...common,
  BASE_URL: embeds.infogram,
  ICON: 'information',
  TEMPLATE_SCRIPTS: { head: script(`${embeds.infogramEmbed}/js/dist/embed-loader-min.js`) },
};

export const facebook: EmbedSettings = { ...common, BASE_URL: embeds.facebook, ICON: 'facebook' };

export const instagram: EmbedSettings = {
  ...common,
  BASE_URL: embeds.instagram,
  ICON: 'instagram',
  TEMPLATE_SCRIPTS: { foot: script(`${embeds.instagramEmbed}/en_US/embeds.js`, 'async ') },
};

export const soundcloud: EmbedSettings = { ...common, BASE_URL: '', ICON: 'soundcloud' };

export const tiktok: EmbedSettings = {
  ...common,
  BASE_URL: embeds.tiktok,
  TEMPLATE_SCRIPTS: { foot: script(`${embeds.tiktok}/embed.js`, 'async charset="utf-8" ') },
};

export const twitter: EmbedSettings = {
  ...common,
  BASE_URL: `${embeds.twitter}/`,
  ICON: 'twitter',
  TEMPLATE_SCRIPTS: { foot: script(`${embeds.twitter}/widgets.js`, 'async charset="utf-8" ') },
  WEBVIEW_MAX_WIDTH: 500,
};

/**
 * The part after "#" is a key of `SCRIPTS`; an unknown key yields an empty script. The pattern has
 * no `g` flag, which would make `test` remember its position between calls.
 */
export const infoGramScriptTemplate: ScriptTemplate = { match: /infogram/, script: '#iFrameNavigate' };
export const facebookScriptTemplate: ScriptTemplate = { match: /facebook/, script: '#iFrameFullWidth' };
