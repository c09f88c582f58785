/*
 * Makes up the licence and trademark data for a merchant from its name alone. Names and pictures
 * vary with the merchant, while serial numbers, dates and the address are constant. Both documents
 * wrap their picture in the same attachment form.
 */
import type {BrandCert, SubjectDraft} from '../../apps/local_life_innovation/api/bd';

/**
 * Encoding is needed because a bare "#" in the colours would end the data URI and start a
 * fragment.
 */
const pictureOf = (title: string, name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 120" width="640" height="480"><rect width="160" height="120" fill="#FFFDF6" stroke="#E0B15C" stroke-width="4"/><text x="80" y="50" font-size="14" text-anchor="middle">${title}</text><text x="80" y="80" font-size="11" text-anchor="middle">${name}</text></svg>`,
  )}`;

/**
 * The size matches the drawn picture's 640 by 480, and is also reported for a picture passed in.
 */
const stored = (id: string, uri: string): SubjectDraft['attachments'] => [
  {id, image: {uri: id, urls: [uri], width: 640, height: 480}},
];

/** The data on a merchant's business licence. */
export function licenceOf(merchant: string, picture?: string): SubjectDraft {
  const company_name = `${merchant}有限公司`;
  return {
    company_name,
    qual_serial: '91110105MA01ABCD2X',
    legal_name: '陈远山',
    effective_date: '2038-05-14',
    address: {
      nation_code: '86',
      nation_name: '中国',
      province_code: '110000',
      province_name: '北京市',
      city_code: '110100',
      city_name: '北京市',
      full_address: '北京市朝阳区建国路18号院3号楼1层102室',
    },
    attachments: stored(`licence of ${merchant}`, picture ?? pictureOf('营业执照', company_name)),
  };
}

/** A merchant's trademark is the first two characters of its name. */
export function trademarkOf(merchant: string, picture?: string): BrandCert {
  // For example, 海棠火锅 gives 海棠, while the registrant keeps the full name.
  const cn_name = merchant.slice(0, 2);
  return {
    cn_name,
    en_name: '',
    trademark_reg_code: '38820417',
    trademark_registrant: `${merchant}有限公司`,
    effective_date: '2030-02-27',
    pictures: stored(`trademark of ${merchant}`, picture ?? pictureOf('商标注册证', cn_name)),
  };
}
