// The way back into the app from the local services' pages, which the app shows without a header.
const back = document.createElement('button');
back.textContent = '关闭';
back.onclick = () => OstappJSBridge.call('closeWebView');
document.body.append(back);
