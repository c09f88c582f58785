import type {Node as CardNode} from 'prosemirror-model';
import type {NodeView, ViewMutationRecord} from 'prosemirror-view';

const WITHOUT_HTML =
  '<div class="card-wrapper"><div class="card-footer"><div class="card-footer-edit"></div></div></div>';

type Actions = {
  isWritten: boolean;
  /** `domId` is the nearest id within the card, if there is any. */
  onClick(node: CardNode, domId: string): void;
  onClose(node: CardNode): void;
};

/** A card's HTML around the lines that are written under it. */
export class CardView implements NodeView {
  readonly dom: HTMLElement;
  readonly contentDOM: HTMLElement;

  constructor(
    private node: CardNode,
    {isWritten, onClick, onClose}: Actions,
  ) {
    const holder = document.createElement('template');
    holder.innerHTML = node.attrs.html || WITHOUT_HTML;
    this.dom = holder.content.firstElementChild as HTMLElement;
    this.contentDOM = this.dom.querySelector('.card-footer-edit') as HTMLElement;
    // The lines belong to the section's editor: only what stands around them is closed to it.
    this.dom.removeAttribute('contenteditable');
    this.contentDOM.removeAttribute('contenteditable');
    for (const part of this.dom.children)
      if (!part.contains(this.contentDOM)) part.setAttribute('contenteditable', 'false');

    const isAround = ({target}: Event) =>
      !(this.contentDOM.parentElement as Element).contains(target as Element);
    this.dom.addEventListener('mousedown', event => {
      // A tap on a card is none into the text: the keyboard stays as it is.
      if (isAround(event)) event.preventDefault();
    });
    this.dom.addEventListener('click', event => {
      if (!isAround(event)) return;
      if (isWritten && (event.target as Element).closest('.card-close')) return onClose(this.node);
      const named = (event.target as Element).closest('[id]');
      onClick(this.node, this.dom.contains(named) ? (named as Element).id : '');
    });
  }

  update(node: CardNode) {
    const {html, id} = this.node.attrs;
    if (node.type !== this.node.type || node.attrs.html !== html || node.attrs.id !== id) return false;
    this.node = node;
    return true;
  }
  stopEvent({target}: Event) {
    return !this.contentDOM.contains(target as Element);
  }
  ignoreMutation({target, type}: ViewMutationRecord) {
    return type !== 'selection' && !this.contentDOM.contains(target);
  }
}
