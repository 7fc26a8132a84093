/*
 * Reads the film id out of a YouTube address and builds the page that plays it. The id goes
 * through getSource into the embed address, and that into getTemplate, whose script loads the
 * player's API. Until that has called back there is no player, and the page drops the orders it
 * gets.
 */
import { deployment } from '../../../deployments';

const ID_LENGTH = 11;
/**
 * The greedy start makes the last marker in the address count, and the id ends at the first #, &
 * or ?. In 'watch?list=x&v=aB3-_xYz019#top' the marker is '&v='. The host isn't compared.
 */
const markers = /^.*(?:youtu\.be\/|v\/|u\/\w\/|embed\/|watch\?v=|&v=)([^#&?]*)/;

/** The id of a film in any of the forms its address may take. */
export const parseYoutubeId = (url?: string): string | null => {
  // Trimming matters at the end, where a blank would count towards the length. A missing address
  // becomes '' and matches nothing.
  const id = markers.exec((url ?? '').trim())?.[1];
  // One character more or less gives null, and the film is then left to the plain player.
  return id?.length === ID_LENGTH ? id : null;
};

export const BASE_URL = deployment.embeds.youtube;
export const BASE_API = `${BASE_URL}/embed/`;

/**
 * enableJsApi has to stay on, or the page's script couldn't steer the player.
 */
const PREFERENCES = { playsInline: true, modestBranding: true, mute: true, enableJsApi: true, rel: false };

/**
 * Names go to small letters and flags to 1 or 0: playsInline true and rel false give
 * '?playsinline=1&rel=0'. An empty object gives ''.
 */
export const createUriArgsFromObject = (args: Record<string, boolean>) =>
  Object.entries(args)
    .map(([name, isOn], index) => `${index ? '&' : '?'}${name.toLowerCase()}=${isOn ? 1 : 0}`)
    .join('');

/**
 * An override takes the place of its default without moving it, so the order of the arguments
 * stays that of PREFERENCES.
 */
export const getSource = (id: string, overrides: Partial<typeof PREFERENCES> = {}) =>
  BASE_API + id + createUriArgsFromObject({ ...PREFERENCES, ...overrides });

/** The page around the player: passes on "PLAY" and "PAUSE", and tells when it plays and when it doesn't. */
export const getTemplate = (source: string) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 0; background: #000; width: 100vw; height: 100vh; display: flex; align-items: center; justify-content: center; }
  iframe { border: 0; width: 100%; height: 100%; }
</style>
</head>
<body>
<iframe id="player" src="${source.replaceAll('&', '&amp;')}" allow="autoplay" allowfullscreen></iframe>
<script>
  var player;
  function tell(message) { window.ReactNativeWebView.postMessage(message); }
  function onYouTubeIframeAPIReady() {
    player = new YT.Player('player', { events: { onStateChange: function (event) {
      if (event.data === YT.PlayerState.PLAYING) tell('PLAYING');
      if (event.data === YT.PlayerState.PAUSED || event.data === YT.PlayerState.ENDED) tell('PAUSED');
    } } });
  }
  function listen(event) {
    if (!player || !player.getPlayerState) return;
    if (event.data === 'PLAY' && player.getPlayerState() !== 1) player.playVideo();
    if (event.data === 'PAUSE' && player.getPlayerState() !== 2) player.pauseVideo();
  }
  document.addEventListener('message', listen);
  window.addEventListener('message', listen);
  var api = document.createElement('script');
  api.src = '${BASE_URL}/iframe_api';
  document.head.appendChild(api);
</script>
</body>
</html>`;
