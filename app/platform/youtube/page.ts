export const YOUTUBE = 'https://www.youtube.com';

/** A text that can stand in a script of a page, whatever it contains. */
const quote = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

/**
 * A page that holds YouTube's own player. It tells its events to whoever shows it, and obeys `command("play")`, "pause"
 * and "seek" with a number of seconds.
 */
export const buildPage = (videoId: string, site: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, #player { margin: 0; width: 100%; height: 100%; background: black }</style>
<div id="player"></div>
<script>
  const tell = (event) => (window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }).postMessage(event);
  const STATES = { 0: 'ended', 1: 'playing', 2: 'paused' };
  let player;
  function onYouTubeIframeAPIReady() {
    player = new YT.Player('player', {
      width: '100%', height: '100%', videoId: ${quote(videoId)},
      playerVars: { playsinline: 1, rel: 0 },
      events: {
        onReady: () => tell('ready'),
        onStateChange: ({ data }) => STATES[data] && tell(STATES[data]),
        onError: () => tell('error'),
      },
    });
  }
  function command(name, seconds) {
    if (name === 'play') player.playVideo();
    else if (name === 'pause') player.pauseVideo();
    // An ended video would start with it, and goes back to its start by itself.
    else if (player.getPlayerState() !== YT.PlayerState.ENDED) player.seekTo(seconds, true);
  }
  onmessage = ({ source, data }) => source === parent && source !== window && command(data.name, data.seconds);
  document.addEventListener('fullscreenchange', () => tell(document.fullscreenElement ? 'fullScreen' : 'smallScreen'));
</script>
<script src="${site}/iframe_api" onerror="tell('error')"></script>`;
