// Returns from the local services' pages to the app, which shows them without a header.
const back = document.createElement('button');
back.textContent = '关闭';
back.onclick = () => OstappJSBridge.call('closeWebView');
document.body.append(back);
