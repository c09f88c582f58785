/**
 * Draws the pictures of a proposal: seven pages with a title, a line and a bar chart, a background
 * and a white logo. All are made once, when the module loads, and kept in a map by file name.
 * Requests afterwards only look a name up, and a list of the page names tells other modules which
 * pages exist and in what order.
 */
const picture = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif">${content}</svg>`;

const pages: readonly (readonly [title: string, line: string])[] = [
  ['市场洞察', '您的行业，今年多了 18% 的搜索'],
  ['目标人群', '20 至 35 岁，关注品质与口碑'],
  ['投放策略', '先种草，再收集线索'],
  ['素材建议', '竖屏视频，前 3 秒说清卖点'],
  ['预算分配', '视频 60%，搜索 30%，品牌 10%'],
  ['投放节奏', '预热、爆发、返场，共六周'],
  ['服务团队', '专属顾问全程陪跑'],
];

/**
 * The number on the page is its index plus 1 after a fixed 0, which suits up to nine pages.
 */
const drawPage = ([title, line]: (typeof pages)[number], at: number) =>
  picture(
    1280,
    720,
    '<rect width="1280" height="720" fill="#F5F4FF"/><rect width="24" height="720" fill="#4C2FFB"/>' +
      `<text x="110" y="170" font-size="40" fill="#8A7BFF">0${at + 1}</text>` +
      `<text x="110" y="270" font-size="84" font-weight="700" fill="#1F1B3D">${title}</text>` +
      `<text x="110" y="360" font-size="40" fill="#5F5B75">${line}</text>` +
      [3, 5, 4, 7, 6, 9]
        .map((height, bar) => {
          // One bar of the six is dark and moves left from page to page: the sixth on the first
          // page, the fifth on the second, and the sixth again on the seventh.
          const color = (bar + at) % 6 === 5 ? '#4C2FFB' : '#CFC8FF';
          // The bars stand on the line y = 650. A height of 3 gives 72 pixels, starting at y =
          // 578.
          return `<rect x="${680 + bar * 84}" y="${650 - height * 24}" width="52" height="${height * 24}" rx="8" fill="${color}"/>`;
        })
        .join(''),
  );

const ground = picture(
  1280,
  720,
  '<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#1B1464"/><stop offset="1" stop-color="#5B3DF5"/></linearGradient></defs>' +
    '<rect width="1280" height="720" fill="url(#g)"/>' +
    '<g fill="#fff" fill-opacity="0.07"><circle cx="1120" cy="560" r="300"/><circle cx="980" cy="700" r="220"/></g>',
);

const logo = picture(
  320,
  80,
  '<text x="0" y="40" dy="0.35em" font-size="64" font-weight="700" fill="#fff">Veltrane</text>',
);

/**
 * Both the map and the exported list use these names, so every listed page can be drawn.
 */
const pageNames = pages.map((_, at) => `gastrel-page-${at + 1}.png`);
const drawings = new Map([
  ...pages.map((page, at) => [pageNames[at] as string, drawPage(page, at)] as const),
  ['gastrel-tian-bg.png', ground],
  ['gastrel-tian-veltrane-logo.png', logo],
]);

/** The pages of a proposal, by the ids of their files. */
export const proposalPictures: readonly string[] = pageNames;

/**
 * Undefined for any other id, so the caller can try its other pictures.
 */
export const drawProposalPicture = (fileId: string) => drawings.get(fileId);
