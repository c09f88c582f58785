import {x25519} from '@noble/curves/ed25519.js';

// The page in which the host starts, with its settings. Nothing opens what is sealed with this key.
const {publicKey} = x25519.keygen(new Uint8Array(32).fill(7));
const cipherPublicKey = Buffer.from(publicKey).toString('base64url');
const settings = JSON.stringify({portalHost: '/prod/portal', ssoHost: '/prod/sso', cipherPublicKey});
// These parts of a browser are missing in the tests' document.
HTMLDialogElement.prototype.showModal = function showModal() {
  this.open = true;
};
HTMLInputElement.prototype.showPicker ??= () => {};
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
Range.prototype.getBoundingClientRect ??= () => new DOMRect();
Range.prototype.getClientRects ??= () => [] as unknown as DOMRectList;
globalThis.CSS ??= {supports: () => true} as unknown as typeof CSS;
globalThis.reportError = error => void dispatchEvent(new ErrorEvent('error', {error, cancelable: true}));

document.body.innerHTML = `<div id="app"></div><div id="splash"></div>`;
document.head.innerHTML = `<script id="settings" type="application/json">${settings}</script>`;
// No media query matches, so animations run.
const noMedia = Object.assign(new EventTarget(), {matches: false, media: '', onchange: null});
globalThis.matchMedia ??= () => noMedia as unknown as MediaQueryList;

// The tests' document works out borders so slowly that it took half the time of large pages. Each part begins with one of
// no width.
const {insertRule} = CSSStyleSheet.prototype;
CSSStyleSheet.prototype.insertRule = function insert(rule, index) {
  return insertRule.call(this, rule.replace('border:0 solid black;', ''), index);
};
