const papers = {
  BusinessLicense: {
    title: '营业执照',
    lines: ['统一社会信用代码', '名称', '类型', '法定代表人', '住所', '营业期限'],
    mark: '登记机关公章',
  },
  Trademark: {
    title: '商标注册证',
    lines: ['第 ×××××××× 号', '商标图样', '核定使用类别', '注册人', '注册地址', '有效期至'],
    mark: '发证机关公章',
  },
};

/** A picture that shows which parts of a certificate must be legible. */
export function exampleOf(type: keyof typeof papers): string {
  const {title, lines, mark} = papers[type];
  const rows = lines.map(
    (line, at) =>
      `<text x="36" y="${112 + at * 30}" font-size="13" fill="#65646C">${line}</text><path d="M160 ${112 + at * 30}H324" stroke="#D0CFD7"/>`,
  );
  return `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 360" width="720" height="720"><rect width="360" height="360" fill="#FFFDF6"/><path d="M12 12H348V348H12Z" fill="none" stroke="#E0B15C" stroke-width="4"/><text x="180" y="66" font-size="26" text-anchor="middle" fill="#34333B">${title}</text>${rows.join('')}<circle cx="284" cy="300" r="34" fill="none" stroke="#F44F52" stroke-width="2"/><text x="284" y="303" font-size="9" text-anchor="middle" fill="#F44F52">${mark}</text></svg>`,
  )}`;
}
