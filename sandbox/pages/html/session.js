// Shows the session that the page has got, in each of the ways.
const {headers, cookies, query} = window.request;
const SESSION = 'App-Portal-User-Session';
const rows = {
  主机: location.host,
  请求头: headers[SESSION.toLowerCase()],
  'Cookie login_token': cookies.login_token,
  [`Cookie ${SESSION}`]: cookies[SESSION],
  zorn_token: query.zorn_token,
  zornToken: query.zornToken,
  脚本: window.__sessionValue,
  浏览器: navigator.userAgent.split(' ').pop(),
};
for (const [name, value] of Object.entries(rows)) {
  const [term, text] = ['dt', 'dd'].map(tag => document.createElement(tag));
  term.textContent = name;
  text.textContent = value ?? '无';
  document.querySelector('dl').append(term, text);
}
