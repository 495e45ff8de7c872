import Svg, { Ellipse, G, Line, Path } from 'react-native-svg';
import { femaleBody, maleBody, type Body, type Tape } from './bodies';
import { femaleBodystatsData, LABEL_WIDTH, maleBodystatsData } from './labels';

const BODY = '#F5A623';
const GUIDE = '#DAE0E6';
/** How far limbs lean, in degrees. */
const LEAN = 9;
/** From the top of a label to the middle of its first line. */
const LINE_MIDDLE = 10;
/** The tip of an arrow that points to the right. */
const ARROW = 'M0 0L-6 -3L-6 3Z';

const sideOf = (site: string) => /^(left|right)(.*)$/.exec(site);

/** The tape of a site, which lies mirrored on the left side. */
function tapeOf({ width, tapes }: Body, site: string) {
  const [, side, limb = site] = sideOf(site) ?? [];
  const [x, y, reach] = tapes[limb.toLowerCase() as Tape];
  const lean = /bicep|forearm/i.test(limb) ? LEAN : 0;
  return side === 'left' ? { x: width - x, y, reach, lean: lean && -lean } : { x, y, reach, lean };
}

/** Across the front only; around everything else the tape closes. */
const isStraight = (site: string) => site === 'shoulders' || site === 'chest';

function Guide({ body, site }: { body: Body; site: string }) {
  const { x, y, reach, lean } = tapeOf(body, site);
  const look = { stroke: GUIDE, strokeWidth: body.guideWidth, strokeLinecap: 'round' } as const;
  if (isStraight(site)) return <Line x1={x - reach} y1={y} x2={x + reach} y2={y} {...look} />;
  return (
    <Ellipse
      cx={x}
      cy={y}
      rx={reach + 3}
      ry={4 + reach / 8}
      fill="none"
      transform={`rotate(${lean} ${x} ${y})`}
      {...look}
    />
  );
}

/** From a label to its place on the body. */
function Leader({ body, label: { key, edge, top } }: { body: Body; label: (typeof maleBodystatsData)[number] }) {
  const { x, y, reach } = tapeOf(body, key);
  const from = [edge === 'left' ? LABEL_WIDTH + 3 : body.width - LABEL_WIDTH - 3, top + LINE_MIDDLE] as const;
  const to = [edge === 'left' ? x - reach - 4 : x + reach + 4, y] as const;
  const angle = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
  return (
    <>
      <Line x1={from[0]} y1={from[1]} x2={to[0]} y2={to[1]} stroke={GUIDE} strokeLinecap="square" />
      <Path d={ARROW} fill={GUIDE} transform={`translate(${to[0]} ${to[1]}) rotate(${angle})`} />
    </>
  );
}

const BodyOutline = ({ body, labels }: { body: Body; labels: typeof maleBodystatsData }) => {
  const half = (
    <Path d={body.half} fill="none" stroke={BODY} strokeWidth={1.35} strokeDasharray="3.6" strokeLinecap="square" />
  );
  return (
    <Svg width={body.width} height={body.height} viewBox={`0 0 ${body.width} ${body.height}`}>
      {labels.map((label) => (
        <Leader key={label.key} body={body} label={label} />
      ))}
      {labels.map(({ key }) => (
        <Guide key={key} body={body} site={key} />
      ))}
      {half}
      <G transform={`translate(${body.width} 0) scale(-1 1)`}>{half}</G>
    </Svg>
  );
};

export const MaleBodyOutline = () => <BodyOutline body={maleBody} labels={maleBodystatsData} />;
export const FemaleBodyOutline = () => <BodyOutline body={femaleBody} labels={femaleBodystatsData} />;
