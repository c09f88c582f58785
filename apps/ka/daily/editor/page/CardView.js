const WITHOUT_HTML =
  '<div class="card-wrapper"><div class="card-footer"><div class="card-footer-edit"></div></div></div>';

/** A card's HTML around the lines that are written under it. */
export class CardView {
  constructor(node, {isWritten, onClick, onClose}) {
    this.node = node;
    const holder = document.createElement('template');
    holder.innerHTML = node.attrs.html || WITHOUT_HTML;
    this.dom = holder.content.firstElementChild;
    this.contentDOM = this.dom.querySelector('.card-footer-edit');
    // The lines belong to the section's editor: only what stands around them is closed to it.
    this.dom.removeAttribute('contenteditable');
    this.contentDOM.removeAttribute('contenteditable');
    for (const part of this.dom.children)
      if (!part.contains(this.contentDOM)) part.setAttribute('contenteditable', 'false');

    const isAround = ({target}) => !this.contentDOM.parentElement.contains(target);
    this.dom.addEventListener('mousedown', event => {
      // A tap on a card is none into the text: the keyboard stays as it is.
      if (isAround(event)) event.preventDefault();
    });
    this.dom.addEventListener('click', event => {
      if (!isAround(event)) return;
      if (isWritten && event.target.closest('.card-close')) return onClose(this.node);
      const named = event.target.closest('[id]');
      onClick(this.node, this.dom.contains(named) ? named.id : '');
    });
  }

  update(node) {
    const {html, id} = this.node.attrs;
    if (node.type !== this.node.type || node.attrs.html !== html || node.attrs.id !== id) return false;
    this.node = node;
    return true;
  }
  stopEvent({target}) {
    return !this.contentDOM.contains(target);
  }
  ignoreMutation({target, type}) {
    return type !== 'selection' && !this.contentDOM.contains(target);
  }
}
