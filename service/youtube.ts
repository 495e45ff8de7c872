import type { ServerResponse } from 'node:http';
import { sample } from './data/files';

/** The script with which pages show YouTube's player. */
export const YOUTUBE_PATH = '/www.youtube.com/iframe_api';

/** Plays the same sample for every video, but none whose id begins with "missing". */
const player = (origin: string) => `
window.YT = {
  PlayerState: { ENDED: 0 },
  Player: function (id, { videoId, events }) {
    const video = document.createElement('video');
    Object.assign(video, { src: ${JSON.stringify(origin + sample('push-up.mp4'))}, controls: true, playsInline: true });
    video.style = 'width: 100%; height: 100%';
    document.getElementById(id).replaceWith(video);
    const tell = (data) => () => events.onStateChange({ data });
    video.onplaying = tell(1);
    video.onpause = () => video.ended || tell(2)();
    video.onended = tell(0);
    this.playVideo = () => video.play().catch(() => { video.muted = true; return video.play(); });
    this.pauseVideo = () => video.pause();
    this.getPlayerState = () => (video.ended ? 0 : video.paused ? 2 : 1);
    this.seekTo = (seconds) => { video.currentTime = seconds; };
    if (videoId.startsWith('missing')) setTimeout(() => events.onError({ data: 100 }));
    else video.onloadeddata = () => events.onReady();
  },
};
onYouTubeIframeAPIReady();`;

export function answerYouTube(host: string, response: ServerResponse): void {
  response.writeHead(200, { 'content-type': 'text/javascript' }).end(player(`http://${host}`));
}
