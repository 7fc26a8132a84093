import {
  BrightcovePlugin,
  CustomLegacyPlugin,
  CustomPlugin,
  type Element,
  InfoGraphPlugin,
  OovvuuPlugin,
  TextElement,
  TwitterPlugin,
} from '../../article/html';

const embeds = [new CustomLegacyPlugin(), new InfoGraphPlugin(), new OovvuuPlugin(), new BrightcovePlugin()];
export const postPlugins = [new TwitterPlugin(), ...embeds];
export const headerPlugins = [new TwitterPlugin(), new CustomPlugin(), ...embeds];

/** Over the product's styles. What reaches beyond an article's text would reach beyond a post's card. */
export const styleSheet = {
  a: { marginBottom: 0 },
  blockquote: { marginBottom: 0 },
  iframe: { marginTop: 0, marginHorizontal: 0 },
  img: { marginHorizontal: 0 },
  embeddedVideo: { marginHorizontal: 0 },
};

/** Takes away the room under the last paragraph. */
export const endFlush = (root: Element) => {
  const last = root.children.filter((child) => !(child instanceof TextElement) || child.textContent.trim()).at(-1);
  if (last?.name === 'p') last.css = { ...last.css, marginBottom: 0 };
  return root;
};
