import {x25519} from '@noble/curves/ed25519.js';

// The page that the app finds: its settings, with a key that nobody needs to open anything with.
const {publicKey} = x25519.keygen(new Uint8Array(32).fill(7));
const cipherPublicKey = Buffer.from(publicKey).toString('base64url');
const settings = JSON.stringify({portalHost: '/prod/portal', ssoHost: '/prod/sso', cipherPublicKey});
// What the test's browser lacks.
HTMLDialogElement.prototype.showModal = function showModal() {
  this.open = true;
};
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
Range.prototype.getBoundingClientRect ??= () => new DOMRect();
Range.prototype.getClientRects ??= () => [] as unknown as DOMRectList;
globalThis.reportError = error => void dispatchEvent(new ErrorEvent('error', {error, cancelable: true}));

document.body.innerHTML = `<div id="app"></div><div id="splash"></div>`;
document.head.innerHTML = `<script id="settings" type="application/json">${settings}</script>`;
// Nobody has asked for less motion.
const noMedia = Object.assign(new EventTarget(), {matches: false, media: '', onchange: null});
globalThis.matchMedia ??= () => noMedia as unknown as MediaQueryList;
