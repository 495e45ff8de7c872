/*
 * Makes sample videos and stills. A video is a function from seconds to SVG markup; its frames are
 * rendered one at a time to raw pixels and piped into ffmpeg, which must be on the PATH. The
 * finished MP4 is the input for the stream, where one is wanted, and a chosen moment becomes the
 * still. Everything runs in sequence, picked by a part of the name.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

import { colors } from '@/ui/theme/colors';
import { DEEP_TINT } from '../drawings/tint';
import { drawPng, fonts } from '../render';
import { exercises, swing } from './exercises';
import { greeting, lesson, words } from './lessons';

const RATE = 30;
const SIZE = [1280, 720] as const;
const FOLDER = join(__dirname, '../../../service/media');

interface Video {
  name: string;
  seconds: number;
  size?: readonly [width: number, height: number];
  /** The picture at a moment, in seconds. */
  draw: (time: number) => string;
  /** The moment of the still. */
  still: number;
  /** Also made as a stream. */
  streamed?: boolean;
}

/** The gym, with its floor 640 below the top. */
const gym = (athlete: string, x: number, more = ''): string =>
  `<rect width="1280" height="720" fill="${colors.accentTint}"/><rect y="616" width="1280" height="104" fill="${DEEP_TINT}"/>` +
  `<g transform="translate(${x} 640) scale(3.2 -3.2)">${athlete}</g>${more}`;

/**
 * The pace is the seconds of one repetition. Each divides the five seconds evenly, 2.5 into two
 * and 1 into five, so an exercise ends in the pose in which it began.
 */
const WORKOUT = [
  { name: 'Squats', draw: exercises.squat, pace: 2.5, x: 700 },
  { name: 'Lunges', draw: exercises.lunge, pace: 2.5, x: 680 },
  { name: 'Push-ups', draw: exercises.pushUp, pace: 2.5, x: 640 },
  { name: 'High knees', draw: exercises.highKnees, pace: 1, x: 660 },
] as const;
/**
 * The clock writes "0:0" before the number, so a turn must stay below ten seconds. The 20 seconds
 * of the follow-along video are four such turns and must change with the list.
 */
const TURN = 5;

/** Five seconds an exercise; a clock counts each of them down. */
function followAlong(time: number): string {
  // At 7 seconds this is step 1, the lunges, with 3 seconds left: the clock shows 0:03 and the bar
  // is 150 of 250 wide. The minimum keeps later times on the last exercise.
  const step = WORKOUT[Math.min(WORKOUT.length - 1, Math.floor(time / TURN))] ?? WORKOUT[0];
  // Runs from 5 to just above 0, so that rounding up shows 5 to 1 and never 0.
  const rest = TURN - (time % TURN);
  const clock =
    `<rect x="40" y="40" width="250" height="150" rx="24" fill="${colors.dark}"/>` +
    `<text x="165" y="150" text-anchor="middle" font-family="Barlow Condensed" font-weight="700" font-size="116" fill="${colors.white}">0:0${Math.ceil(rest)}</text>` +
    `<rect x="40" y="206" width="250" height="12" rx="6" fill="#9CCEDB"/><rect x="40" y="206" width="${(250 * rest) / TURN}" height="12" rx="6" fill="${colors.lightBlue}"/>` +
    words(step.name, 1080, 110, 52, `fill="${colors.dark}"`);
  return gym(step.draw(swing(time % TURN, step.pace)), step.x, clock);
}

/**
 * Six seconds hold two repetitions of three, so the end meets the beginning when the video loops.
 * The still at 1.2 seconds has a part of about 0.9, close to the turning point.
 */
const repetitions = (name: string, draw: (part: number) => string, x: number): Video => ({
  name,
  seconds: 6,
  still: 1.2,
  draw: (time) => gym(draw(swing(time, 3)), x),
});

const videos: Video[] = [
  { ...repetitions('squat', exercises.squat, 680), streamed: true },
  repetitions('push-up', exercises.pushUp, 640),
  repetitions('row', exercises.row, 640),
  { name: 'follow-along', seconds: 20, draw: followAlong, still: 1.2, streamed: true },
  { name: 'greeting', seconds: 10, size: [720, 1280], draw: greeting, still: 3 },
  { name: 'lesson', seconds: 5, draw: lesson, still: 4.5 },
];

/** Runs ffmpeg on frames, if there are any; options without blanks in them are written as one text. */
async function ffmpeg(parts: readonly (string | { file: string })[], frames: Iterable<Buffer> = []): Promise<void> {
  // A text is split at every blank; a path comes as an object so that blanks in it survive.
  const options = parts.flatMap((part) => (typeof part === 'string' ? part.split(' ') : part.file));
  const program = spawn('ffmpeg', ['-y', '-loglevel', 'error', ...options], { stdio: ['pipe', 'inherit', 'inherit'] });
  // Listened for before the first write: if ffmpeg closed earlier, a later listener would wait for
  // an event that had passed.
  const closed = once(program, 'close');
  // A frame of 1280 by 720 takes about 3.7 MB. Waiting for the drain when the buffer is full keeps
  // frames from piling up in memory.
  for (const frame of frames) if (!program.stdin.write(frame)) await once(program.stdin, 'drain');
  // The end of the input tells ffmpeg to finish the file; without it the wait below would not end.
  program.stdin.end();
  const [code] = await closed;
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

/** Exercises that have a picture only, at the moment that tells them best. */
const stills: readonly { name: string; picture: string }[] = [
  { name: 'bench-press', picture: gym(exercises.benchPress(0), 640) },
  { name: 'overhead-press', picture: gym(exercises.overheadPress(0), 640) },
  { name: 'face-pull', picture: gym(exercises.facePull(1), 560) },
  { name: 'plank', picture: gym(exercises.plank(0), 640) },
];

const fileOf = (name: string) => join(FOLDER, name);
const toSvg = (picture: string, [width, height]: readonly [number, number] = SIZE): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${picture}</svg>`;

async function makeStill(name: string, svg: string, width: number = SIZE[0]): Promise<void> {
  // A palette holds 256 colors at most, which keeps flat drawings small, and without dithering
  // their areas stay even.
  const picture = await sharp(drawPng(svg, width)).png({ palette: true, effort: 10, dither: 0 }).toBuffer();
  writeFileSync(fileOf(`${name}.png`), picture);
}

async function make({ name, seconds, size = SIZE, draw, still, streamed }: Video): Promise<void> {
  const [width, height] = size;
  const withEnding = (ending: string): { file: string } => ({ file: fileOf(name + ending) });
  const svgAt = (time: number): string => toSvg(draw(time), size);
  // A frame is rendered only when the loop in ffmpeg asks for it. Six seconds give 180 frames, the
  // last at 179/30, just before the end.
  function* frames(): Generator<Buffer> {
    for (let frame = 0; frame < seconds * RATE; frame += 1)
      yield new Resvg(svgAt(frame / RATE), { font: fonts }).render().pixels;
  }

  // Raw video has no header: size, pixel format and rate must match the frames. The silent sound
  // track is endless, and -shortest ends it with the picture. A key frame at least every 60
  // frames, two seconds, gives the stream places to cut.
  await ffmpeg(
    [
      `-f rawvideo -pix_fmt rgba -s ${width}x${height} -r ${RATE} -i -`,
      '-f lavfi -i anullsrc=r=44100:cl=mono -shortest -c:a aac -b:a 32k',
      `-c:v libx264 -preset slow -crf 26 -g ${RATE * 2} -pix_fmt yuv420p -movflags +faststart`,
      withEnding('.mp4'),
    ],
    frames(),
  );
  // Must follow the MP4, whose tracks are copied without encoding them again. One file holds all
  // segments, with the playlist beside it.
  if (streamed)
    await ffmpeg([
      '-i',
      withEnding('.mp4'),
      '-c copy -f hls -hls_time 4 -hls_playlist_type vod -hls_segment_type fmp4 -hls_flags single_file',
      '-hls_segment_filename',
      withEnding('-stream.mp4'),
      withEnding('.m3u8'),
    ]);
  // The width is passed on because an upright video is 720 wide, not the usual 1280.
  await makeStill(name, svgAt(still), width);
}

/** The sample videos of the local service, each with its still. */
export async function makeVideos(filter: string): Promise<void> {
  // "press" makes the stills of bench press and overhead press, and no video.
  for (const { name, picture } of stills.filter(({ name }) => name.includes(filter))) {
    await makeStill(name, toSvg(picture));
    console.log(name);
  }
  for (const video of videos.filter(({ name }) => name.includes(filter))) {
    await make(video);
    console.log(video.name);
  }
}
