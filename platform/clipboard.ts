/** For pages that were opened by plain http from another machine: browsers keep the clipboard from them. */
function copyByHand(text: string) {
  const field = Object.assign(document.createElement('textarea'), {value: text});
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  if (!isCopied) throw new Error('The clipboard is closed to the app');
}

export const Clipboard = {
  /** Fails when the browser keeps the clipboard from the app. */
  async setString(text: string) {
    if (navigator.clipboard) await navigator.clipboard.writeText(text);
    else copyByHand(text);
  },
  async getString() {
    if (!navigator.clipboard) throw new Error('The clipboard is closed to the app');
    return navigator.clipboard.readText();
  },
};
