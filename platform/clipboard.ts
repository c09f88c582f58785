/** For pages that were opened by plain http from another machine, where browsers lock the clipboard. */
function copyByHand(text: string) {
  const field = Object.assign(document.createElement('textarea'), {value: text});
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  if (!isCopied) throw new Error('The clipboard is closed to the app');
}

/** Browsers open the clipboard only during a tap, so a text that is still being fetched is passed as a promise. */
async function copyLater(text: Promise<string>) {
  const content = text.then(known => new Blob([known], {type: 'text/plain'}));
  // A browser that refuses at once doesn't wait for it, and then nobody hears that it couldn't be fetched.
  content.catch(() => {});
  await navigator.clipboard.write([new ClipboardItem({'text/plain': content})]);
}

export const Clipboard = {
  /** Fails if the browser locks the clipboard, or if the text can't be fetched. */
  async setString(text: string | Promise<string>) {
    if (typeof text !== 'string' && navigator.clipboard && 'ClipboardItem' in globalThis)
      await copyLater(text);
    else if (navigator.clipboard) await navigator.clipboard.writeText(await text);
    else copyByHand(await text);
  },
  async getString() {
    if (!navigator.clipboard) throw new Error('The clipboard is closed to the app');
    return navigator.clipboard.readText();
  },
};
