/**
 * The cookies of web pages. Everything runs on one machine here, so each maker's host is this one;
 * a script can't see cookies that the back end keeps to itself, those end with the session there.
 */
export const CookieManager = {
  async set(_host: string, cookie: {name: string; value: string; path?: string}) {
    document.cookie = `${cookie.name}=${encodeURIComponent(cookie.value)}; path=${cookie.path ?? '/'}; SameSite=Lax`;
  },
  async clearAll() {
    for (const entry of document.cookie.split(';')) {
      const name = entry.split('=')[0]?.trim();
      if (name) document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};
