// The local services' pages: how they were asked for, and the way back into the app.
const {headers, cookies} = window.request;
const rows = {
  登录: cookies.login_token ? '已登录' : '未登录',
  来自应用: cookies.zorn === '1' ? '是' : '否',
  环境: headers['x-qz-env'] ?? cookies.dev_env ?? '无',
};
const back = document.createElement('button');
back.textContent = '关闭';
back.onclick = () => OstappJSBridge.call('closeWebView');
const told = document.createElement('small');
told.textContent = Object.entries(rows)
  .map(([name, value]) => `${name}：${value}`)
  .join('，');
document.body.append(told, document.createElement('p'));
document.body.lastChild.append(back);
