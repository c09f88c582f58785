type Shared = {title: string; sharer?: string | undefined; customer?: unknown};

const escape = (text: unknown) => String(text).replace(/[&<>"]/g, letter => `&#${letter.codePointAt(0)};`);

/** What a customer sees who opens what an employee has shared. */
export const sharedPage = ({title, sharer, customer}: Shared, status = 200) =>
  new Response(
    `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escape(title)}</title></head>` +
      `<body style="font-family: sans-serif; padding: 16px"><h1>${escape(title)}</h1>` +
      `${sharer ? `<p>${escape(sharer)} 分享给您</p>` : ''}${customer ? `<p>客户 ${escape(customer)}</p>` : ''}</body></html>`,
    {status, headers: {'Content-Type': 'text/html; charset=utf-8'}},
  );
