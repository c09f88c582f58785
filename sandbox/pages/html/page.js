// Says whether the app has signed the page in, and never with what.
const {headers, cookies, query} = window.request;
const isSignedIn = [
  headers['app-portal-user-session'],
  cookies.login_token,
  query.zorn_token,
  query.zornToken,
  query.prmAppToken,
].some(Boolean);
for (const place of document.querySelectorAll('.session')) {
  place.textContent = isSignedIn ? '已登录' : '未登录';
}
