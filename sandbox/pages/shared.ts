type Shared = {
  title: string;
  sharer?: string | undefined;
  customer?: unknown;
  /** The visit for which the page reports the reader's progress and time. */
  visit?: number | undefined;
};

const escape = (text: unknown) => String(text).replace(/[&<>"]/g, letter => `&#${letter.codePointAt(0)};`);

const reader = (visit: number) => `<p style="height: 200vh">向下滑动，了解更多</p><script>
  const start = Date.now();
  let progress = 0;
  const tell = () => {
    const {scrollHeight} = document.documentElement;
    progress = Math.max(progress, Math.round(((scrollY + innerHeight) / scrollHeight) * 100));
    const duration = Math.round((Date.now() - start) / 1000);
    navigator.sendBeacon('../read?visit=${visit}&progress=' + Math.min(progress, 100) + '&duration=' + duration);
  };
  addEventListener('scrollend', tell);
  addEventListener('pagehide', tell);
</script>`;

/** The page with which a customer opens an employee's share. */
export const sharedPage = ({title, sharer, customer, visit}: Shared, status = 200) =>
  new Response(
    `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escape(title)}</title></head>` +
      `<body style="font-family: sans-serif; padding: 16px"><h1>${escape(title)}</h1>` +
      `${sharer ? `<p>${escape(sharer)} 分享给您</p>` : ''}${customer ? `<p>客户 ${escape(customer)}</p>` : ''}${visit ? reader(visit) : ''}</body></html>`,
    {status, headers: {'Content-Type': 'text/html; charset=utf-8'}},
  );
