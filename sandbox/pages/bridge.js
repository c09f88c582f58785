// The page's side of the app's bridge: `OstappJSBridge.call('getUserInfo')` and `.on('appStateChange', …)`.
window.OstappJSBridge = (() => {
  const waiting = new Map();
  const listeners = new Map();
  let calls = 0;
  const send = request => window.ReactNativeWebView?.postMessage(JSON.stringify(request));
  return {
    /** Returns the whole answer: {code, message, data}. */
    call: (method, params) =>
      new Promise(resolve => {
        const callId = (calls += 1);
        waiting.set(callId, resolve);
        send({method, params, callId});
      }),
    on(event, listener) {
      listeners.set(event, [...(listeners.get(event) ?? []), listener]);
      send({method: 'addAppEventListener', params: {event}});
    },
    off(event) {
      listeners.delete(event);
      send({method: 'removeAppEventListener', params: {event}});
    },
    bridge: {
      _handleMessageFromApp(callId, result) {
        waiting.get(callId)?.(result);
        waiting.delete(callId);
      },
      _handleEventFromApp(name, payload) {
        listeners.get(name)?.forEach(listener => listener(payload));
      },
    },
  };
})();
