/*
 * Answers requests for pictures and for a video, drawing most pictures as SVG from nothing but
 * their id. For an id, showPicture tries the uploads first, then the proposal pictures, then the
 * drawn kinds in turn, and answers 404 when none fits. Uploads are kept in a map of the world that
 * keepPicture fills and that hasPicture and showPicture read. An id is therefore a small language
 * of its own: its prefix or pattern decides what is drawn.
 */
import {readFile} from 'node:fs/promises';
import type {Answer, Backend} from '../../backend';
import {codeOf} from '../../codePicture';
import type {World} from '../../world';
import {sharesIn} from '../../world/learning';
import {drawProposalPicture} from './proposalPictures';

/**
 * Chosen by the remainder of the picture's number, as are the texts: with four entries each,
 * number 5 takes the second of both.
 */
const colors = ['#4C2FFB', '#FF7A00', '#3693FF', '#2BAF3D'];
const texts = ['投放', '素材', '直播', '人群'];
/**
 * Number, width and height: '2-320x256' is picture 2, 320 wide and 256 high.
 */
const DRAWN = /^(\d)-(\d+)x(\d+)$/;
const CODE = /^code-(\w+)$/;
const CASE_CODE = /^case-(\d+)-(\d+)$/;
const CARD_CODE = /^card-(\w+)$/;
/**
 * Both names give the same drawn logo, whatever their extensions say; the answer's type is SVG.
 */
const LOGOS = ['veltrane-logo.png', 'gastrel-icon.jpeg'];
const COMPANY_LOGO = /^logo-(veltrane|agency)-(mark|color|white)$/;

/**
 * The view box equals the size, so the content is placed in pixels of the picture.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** A plain picture of this size, with a frame that shows whether it was cut. */
function drawPicture(number: number, width: number, height: number) {
  // Everything is scaled by the shorter side. For 320 by 256 the frame lies 6.4 from the edge, its
  // line is 1.6 thick and the text is 51.2 high.
  const side = Math.min(width, height);
  const edge = side / 40;
  return svg(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${colors[number % colors.length]}"/>` +
      `<rect x="${edge}" y="${edge}" width="${width - 2 * edge}" height="${height - 2 * edge}" fill="none" stroke="#fff" stroke-opacity="0.4" stroke-width="${edge / 4}"/>` +
      `<text x="${width / 2}" y="${height / 2}" dy="0.35em" font-size="${side / 5}" font-family="sans-serif" text-anchor="middle" fill="#fff">${texts[number % texts.length]}</text>`,
  );
}

function drawCode(text: string) {
  const code = codeOf(text);
  // The rows and columns of the code's square, counted from 0.
  const places = Array.from({length: code.getModuleCount()}, (_, at) => at);
  // Each dark module becomes a square of one unit. The shift by 2 leaves a light margin on the
  // left and at the top.
  const dots = places.flatMap(y =>
    places.filter(x => code.isDark(y, x)).map(x => `M${x + 2} ${y + 2}h1v1h-1z`),
  );
  // Two units of margin on each side: 21 modules give a side of 25.
  const side = places.length + 4;
  // Only the first match is replaced, which is the size of the picture itself. The view box and
  // the background keep their units, so the code is scaled up to 300 pixels.
  return svg(
    side,
    side,
    `<rect width="${side}" height="${side}" fill="#fff"/><path d="${dots.join('')}"/>`,
  ).replace(/width="\d+" height="\d+"/, 'width="300" height="300"');
}

const logo = svg(
  480,
  130,
  '<rect width="480" height="130" fill="#fff"/><text x="240" y="65" dy="0.35em" font-size="84" font-weight="700" font-family="sans-serif" text-anchor="middle" fill="#4C2FFB">Veltrane</text>',
);

const companyLooks: Readonly<Record<string, {name: string; color: string}>> = {
  veltrane: {name: 'Veltrane', color: '#4C2FFB'},
  agency: {name: '启航代理', color: '#0A8F86'},
};

/** A company's logo: the first letter on its colour, or the name in that colour or in white. */
function drawLogo([, company = '', variant]: readonly string[]) {
  // The parameter is the result of the pattern, whose first element, the whole match, is skipped.
  const {name = '', color = ''} = companyLooks[company] ?? {};
  const write = (text: string, width: number, size: number, fill: string) =>
    `<text x="${width / 2}" y="36" dy="0.35em" font-size="${size}" font-weight="700" font-family="sans-serif" text-anchor="middle" fill="${fill}">${text}</text>`;
  // The mark is a square with one letter; the other variants are wide and have no background, so
  // the white one shows only on a dark page.
  if (variant !== 'mark') return svg(212, 72, write(name, 212, 50, variant === 'white' ? '#fff' : color));
  const field = `<rect width="72" height="72" rx="16" fill="${color}"/>`;
  return svg(72, 72, field + write(name.slice(0, 1), 72, 44, '#fff'));
}

const CARD_COVER = 'cover';

/** The id of the picture on a shared business card, which shows these lines. */
export const cardCoverOf = (...lines: readonly unknown[]) =>
  encodeURIComponent([CARD_COVER, ...lines].join('|'));

/**
 * Ids of another kind give undefined, which lets showPicture go on to the next source. Missing
 * lines become empty texts.
 */
function drawCardCover(fileId: string) {
  // The lines come from the request and go into markup, so they are escaped. The ampersand must be
  // first, or the one in '&lt;' would be escaped again.
  const [kind, ...lines] = fileId.replaceAll('&', '&amp;').replaceAll('<', '&lt;').split('|');
  if (kind !== CARD_COVER) return undefined;
  const [name = '', position = '', company = ''] = lines;
  return svg(
    500,
    400,
    '<g font-family="sans-serif"><rect width="500" height="400" fill="#E9F1FF"/><rect x="30" y="50" width="440" height="300" rx="16" fill="#fff"/><circle cx="110" cy="140" r="50" fill="#6E56FF"/>' +
      `<text x="110" y="140" dy="0.35em" font-size="46" text-anchor="middle" fill="#fff">${name.slice(-1)}</text>` +
      `<text x="185" y="135" font-size="40" font-weight="700" fill="#1F1B3D">${name}</text>` +
      `<g font-size="26" fill="#5F5B75"><text x="185" y="175">${position}</text><text x="60" y="290">${company}</text></g></g>`,
  );
}

/** The address that a code contains: of a shared material, a business card or a case. */
function pageOfCode(fileId: string, world: World): string | undefined {
  // A material's code is drawn only when its share is known in this world. The tokens of cards and
  // the ids of cases are taken as they come.
  const [, key = ''] = CODE.exec(fileId) ?? [];
  if (sharesIn(world).has(key)) return `videoContainer/index?scene=k%3D${key}`;
  const [, token] = CARD_CODE.exec(fileId) ?? [];
  if (token) return `home/index?scene=g%3D${token}`;
  const [, id, employee] = CASE_CODE.exec(fileId) ?? [];
  // The scene is a single encoded value: 'case-12-7' gives c%3D12%26m%3D7, which reads c=12&m=7
  // once decoded.
  return id && `cantleCase/index?scene=c%3D${id}%26m%3D${employee}`;
}

/**
 * Lets pages of other origins load the pictures and the video; the 404 answer has these headers
 * too.
 */
const anyOrigin = {'Access-Control-Allow-Origin': '*', 'Cross-Origin-Resource-Policy': 'cross-origin'};

/**
 * All readers and writers must use this one name to reach the same map.
 */
const uploads = (world: World) => world.keep('uploaded pictures', () => new Map<string, File>());

/**
 * Accepts kept uploads and drawn sizes, not the codes, logos or covers that showPicture can also
 * draw.
 */
export const hasPicture = (world: World, fileId: string) => uploads(world).has(fileId) || DRAWN.test(fileId);

/** Keeps an uploaded picture and returns its id. */
export function keepPicture(world: World, picture: File): string {
  // Numbers follow the size of the map, so ids stay unique only while nothing is removed from it.
  const fileId = `upload-${uploads(world).size + 1}`;
  uploads(world).set(fileId, picture);
  return fileId;
}

/** Other uploads are refused: a page of HTML would run in the browser. */
const isPicture = ({type}: File) => /^image\/(png|jpe?g|gif|webp)$/.test(type);

const showPicture: Answer = ({query, world, headers}) => {
  const fileId = query['fileId'] ?? '';
  const upload = uploads(world).get(fileId);
  // An upload of another type, SVG included, falls through; its id fits no later pattern, so the
  // answer is 404.
  if (upload && isPicture(upload)) {
    return new Response(upload, {headers: {...anyOrigin, 'Content-Type': upload.type}});
  }
  const proposal = drawProposalPicture(fileId);
  if (proposal) {
    // Proposals are rewritten under the same ids.
    return new Response(proposal, {
      headers: {...anyOrigin, 'Content-Type': 'image/svg+xml', 'Cache-Control': 'no-store'},
    });
  }
  // The whole match turns into NaN and is skipped. Without a match all three are undefined.
  const [, number, width, height] = (DRAWN.exec(fileId) ?? []).map(Number);
  const page = pageOfCode(fileId, world);
  const companyLogo = COMPANY_LOGO.exec(fileId);
  // The first source that gives something wins. A width or height of 0 counts as no drawn picture,
  // while number 0 is valid.
  const drawing =
    (width && height && drawPicture(number ?? 0, width, height)) ||
    (page && drawCode(`http://${headers['host']}/prod/tools/common/pages/${page}`)) ||
    (companyLogo && drawLogo(companyLogo)) ||
    drawCardCover(fileId) ||
    (LOGOS.includes(fileId) && logo);
  if (!drawing) return new Response('', {status: 404, headers: anyOrigin});
  return new Response(drawing, {headers: {...anyOrigin, 'Content-Type': 'image/svg+xml'}});
};

/** Players ask for parts of the video. */
const showVideo: Answer = async ({headers}) => {
  const film = await readFile('sandbox/world/lesson.webm');
  // Only the start of the range is read, and the rest of the film follows. For 'bytes=1000-' and a
  // film of 5000 bytes, the range is 1000-4999/5000; without a header it starts at 0.
  const from = Number(/^bytes=(\d+)-/.exec(headers['range'] ?? '')?.[1] ?? 0);
  return new Response(film.subarray(from), {
    status: 206,
    headers: {
      ...anyOrigin,
      'Content-Type': 'video/webm',
      'Accept-Ranges': 'bytes',
      'Content-Range': `bytes ${from}-${film.length - 1}/${film.length}`,
    },
  });
};

const drawnLogo = () => new Response(logo, {headers: {...anyOrigin, 'Content-Type': 'image/svg+xml'}});

/**
 * Replaces the 'session' need of the whole back end for a single route.
 */
const forAll = (answer: Answer) => ({needs: 'nothing', answer}) as const;

/** Picture and video views send no session. */
export const pictureRoutes: Backend['routes'] = {
  'GET /images/app-logo.png': forAll(drawnLogo),
  'GET /backend/common/image/': forAll(showPicture),
  'GET /container/backend/common/image/': forAll(showPicture),
  'GET /container/backend/common/video/': forAll(showVideo),
};
