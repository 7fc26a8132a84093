/*
 * Registers scripts and frames under /outside, and a sound under /audio. The scripts run in the
 * hosting page, where they restyle a quoted post, insert a frame or define a player object; the
 * frames are small documents of their own. The player object and the film talk only through window
 * messages: `player` asks the film to play or pause, and `state` reports back what it does.
 */
import type { App } from '../server';
import { escapeHtml } from './pages';

/** Harmless local copies of what articles embed from elsewhere: posts, infographics, films and sound. */
export function outsideRoutes(app: App) {
  // The text is fixed at registration, so each request for a path gets the same script.
  const script = (path: string, text: string) =>
    app.get(`/outside/${path}`, (_, reply) => reply.type('text/javascript').send(text));

  // `cardScript` and the other constants are declared further down, so `outsideRoutes` may be
  // called only after this module has finished loading.
  script('twitter/widgets.js', cardScript('.twitter-tweet'));
  script('instagram/en_US/embeds.js', cardScript('.instagram-media'));
  script('tiktok/embed.js', cardScript('.tiktok-embed'));
  script('infogram/js/dist/embed-loader-min.js', '/* The frame in the page shows the infographic by itself. */');
  script('venngage/js/embed/v1/embed.js', VENNGAGE);
  script('youtube/iframe_api', YOUTUBE_API);

  // The id is escaped here, before `html` sees it, so a builder can put it straight into an
  // attribute. The helper script in each frame tells the parent the size of the content.
  const frame = (path: string, html: (id: string) => string) =>
    app.get<{ Params: { id: string } }>(`/outside/${path}/:id`, ({ params }, reply) =>
      reply.type('text/html').send(`<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><script src="/helper.js"></script>
<style>body{margin:0;font:16px/1.4 system-ui,sans-serif;color:#212121}</style>${html(escapeHtml(params.id))}`),
    );
  // The builder ignores the id, so any film address shows the same film.
  frame('youtube/embed', () => FILM);
  frame('brightcove', () => FILM);
  frame('infogram', () => WIND);
  frame('venngage', () => RAIN);
  frame('tiktok', () => '<p style="padding:16px">Langvlerk Primary: he was offered lettuce. He chose the soup.</p>');
  frame('facebook', () => `<div style="padding:16px;border:1px solid #ccd">${FACEBOOK}</div>`);
  // The id only gives the sound its address: the audio route below sends the same bytes for every
  // name.
  frame(
    'soundcloud',
    (id) => `<div style="padding:16px;background:#f4f5f7"><b>Sound of the harbour</b><br>
<audio controls src="/audio/${id}.wav" style="width:100%"></audio></div>`,
  );

  // In parts, as players ask for it: without them nobody could jump to another place.
  app.get('/audio/:name.:kind', ({ headers }, reply) => {
    // Set before the answer splits into whole and part, so that both carry these headers.
    reply.type('audio/wav').header('accept-ranges', 'bytes');
    // Only a single range with a start is understood, such as "bytes=500-" or "bytes=0-1023".
    // Anything else, such as "bytes=-500" or several ranges, leaves `first` undefined and gets the
    // whole sound.
    const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
    const start = Number(first ?? 0);
    if (first === undefined || start >= SOUND.length) return reply.send(SOUND);
    // The end of a range is inclusive and may be left out or lie too far, so it is held to the
    // last byte. With 240,044 bytes, "bytes=240000-" gives 240000 to 240043. `subarray` leaves its
    // end out, hence the 1 added below.
    const end = Math.min(last ? Number(last) : SOUND.length - 1, SOUND.length - 1);
    return reply
      .code(206)
      .header('content-range', `bytes ${start}-${end}/${SOUND.length}`)
      .send(SOUND.subarray(start, end + 1));
  });
}

const FACEBOOK = `<b>Saldervlei Sea Rescue</b><p>To the eleven people who brought us a cake this morning: there are nine of us,
and we managed.</p><small>214 people like this</small>`;

/**
 * One unit of value is one unit of height, without scaling. Bars stand on 134, so a value of 118
 * starts at 16 with its figure at 10, and a value above 128 would push its figure out of the
 * drawing. The 300 units of width are shared evenly and a bar takes 30, so more than ten bars
 * would overlap. Texts go in unescaped.
 */
const chart = (
  title: string,
  summary: string,
  source: string,
  bars: [label: string, value: number][],
) => `<figure style="margin:0;padding:16px;background:#f4f5f7"><b>${title}</b>
<svg viewBox="0 0 300 150" width="100%" height="165" role="img" aria-label="${summary}" font-size="12" text-anchor="middle">
${bars
  .map(([label, value], index) => {
    const x = (300 / bars.length) * (index + 0.5);
    return `<rect x="${x - 15}" y="${134 - value}" width="30" height="${value}" fill="#21418d"/>
<text x="${x}" y="${128 - value}" fill="#212121">${value}</text><text x="${x}" y="148" fill="#696969">${label}</text>`;
  })
  .join('')}</svg><figcaption>${source}</figcaption></figure>`;

/**
 * The summary is what a screen reader gets instead of the bars, so it has to change together with
 * the highest value.
 */
const WIND = chart('Wind at the breakwater, km/h', 'Gusts rose to 118 at nine', 'Source: harbour office', [
  ['6:00', 60],
  ['7:00', 95],
  ['8:00', 104],
  ['9:00', 118],
  ['10:00', 110],
  ['11:00', 98],
  ['12:00', 84],
]);
/**
 * Four bars get 75 units each, so their centres lie at 37.5, 112.5, 187.5 and 262.5.
 */
const RAIN = chart('Rain until noon, mm', 'Most rain fell behind the mountain', 'Source: weather office', [
  ['Seekatbaai', 19],
  ['Saldervlei', 21],
  ['Tolbos', 38],
  ['Inland', 84],
]);

/** Turns the quoted post into a small card, as the real scripts do. */
const cardScript = (selector: string) => `document.querySelectorAll(${JSON.stringify(selector)}).forEach((post) => {
  post.style.cssText = 'margin:0;padding:16px;border:1px solid #cfd9de;border-radius:12px;font:16px/1.4 system-ui,sans-serif';
  const text = post.querySelector('p');
  if (text) text.style.marginTop = '0';
});`;

/**
 * `document.currentScript` is set only while the script first runs, so it is kept at once.
 * Resolving against `script.src` makes the frame come from the server that sent the script,
 * whatever page hosts it.
 */
const VENNGAGE = `(() => {
  const script = document.currentScript;
  const frame = document.createElement('iframe');
  frame.src = new URL('/outside/venngage/' + (script.dataset.vgId || 'chart'), script.src).href;
  frame.style.cssText = 'width:100%;height:260px;border:0';
  script.after(frame);
})();`;

/** The part of the player's interface that a hosting page uses, over messages to the frame. */
const YOUTUBE_API = `window.YT = { PlayerState: { ENDED: 0, PLAYING: 1, PAUSED: 2 }, Player: class {
  constructor(target, { events = {} } = {}) {
    this.frame = typeof target === 'string' ? document.getElementById(target) : target;
    this.state = 2;
    window.addEventListener('message', ({ source, data }) => {
      if (source !== this.frame.contentWindow || !data || typeof data.state !== 'number') return;
      this.state = data.state;
      events.onStateChange?.({ target: this, data: data.state });
    });
    setTimeout(() => events.onReady?.({ target: this }), 0);
  }
  playVideo() { this.frame.contentWindow.postMessage({ player: 'play' }, '*'); }
  pauseVideo() { this.frame.contentWindow.postMessage({ player: 'pause' }, '*'); }
  getPlayerState() { return this.state; }
} };
setTimeout(() => window.onYouTubeIframeAPIReady?.(), 0);`;

/** A film of drifting waves, drawn while it plays. */
const FILM = `<style>body{background:#000;height:100vh}canvas{width:100%;height:100%;display:block}
button{position:absolute;inset:0;margin:auto;width:72px;height:48px;border:0;border-radius:12px;background:#dd1f26;color:#fff;font-size:20px}</style>
<canvas width="640" height="360"></canvas><button aria-label="Play">▶</button><script>
const canvas = document.querySelector('canvas'), button = document.querySelector('button'), pen = canvas.getContext('2d');
let time = 0, state = 2;
const draw = () => {
  pen.fillStyle = '#1b2b3a'; pen.fillRect(0, 0, 640, 360);
  for (let row = 0; row < 7; row += 1) {
    pen.fillStyle = 'rgba(130,165,190,' + (0.12 + row * 0.05) + ')';
    pen.beginPath(); pen.moveTo(0, 360);
    for (let x = 0; x <= 640; x += 8) pen.lineTo(x, 150 + row * 30 + Math.sin(x / (60 + row * 9) + time / (30 - row * 2)) * (6 + row * 2));
    pen.lineTo(640, 360); pen.fill();
  }
};
const tick = () => { if (state !== 1) return; time += 1; draw(); requestAnimationFrame(tick); };
const set = (next) => { if (next === state) return; state = next; button.hidden = state === 1; parent.postMessage({ state }, '*'); tick(); };
button.onclick = () => set(1); canvas.onclick = () => set(2);
addEventListener('message', ({ data }) => { if (data?.player) set(data.player === 'play' ? 1 : 2); });
draw();
</script>`;

/** Thirty seconds of a quiet chord, 8,000 samples a second. */
const SOUND = (() => {
  const rate = 8000;
  const length = rate * 30;
  // The first 44 bytes are the WAV header. The rest starts at 128, which is silence in unsigned
  // 8-bit sound.
  const wave = Buffer.alloc(44 + length, 128);
  wave.write('RIFF', 0);
  // This size leaves out the first eight bytes of the file: 240,044 in all gives 240,036.
  wave.writeUInt32LE(36 + length, 4);
  wave.write('WAVEfmt ', 8);
  wave.writeUInt32LE(16, 16);
  wave.writeUInt16LE(1, 20);
  wave.writeUInt16LE(1, 22);
  wave.writeUInt32LE(rate, 24);
  // Bytes a second equal samples a second only because there is one channel of one byte. Another
  // channel or sample width would change this field, the two after it and the length.
  wave.writeUInt32LE(rate, 28);
  wave.writeUInt16LE(1, 32);
  wave.writeUInt16LE(8, 34);
  wave.write('data', 36);
  wave.writeUInt32LE(length, 40);
  const chords = [
    [220, 277, 330],
    [196, 247, 294],
    [175, 220, 262],
    [196, 247, 330],
  ];
  for (let index = 0; index < length; index += 1) {
    const second = index / rate;
    // Each chord lasts 2.5 seconds, so the four take ten and are heard three times. Second 12
    // falls in the fifth stretch, which is the first chord again.
    const chord = chords[Math.floor(second / 2.5) % chords.length] ?? [];
    // Each chord starts at 12 and fades to about 1 before the next one begins.
    const loudness = Math.exp(-(second % 2.5)) * 12;
    // Three tones of at most 12 each keep the sample between 92 and 164. Beyond 0 to 255 a byte
    // would wrap round and crackle.
    wave[44 + index] = 128 + chord.reduce((sum, tone) => sum + Math.sin(2 * Math.PI * tone * second) * loudness, 0);
  }
  return wave;
})();
