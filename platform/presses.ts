import {DeviceEventEmitter} from 'react-native';

/** A piece of what is on the screen: a text, an icon, a picture, or something that holds others. */
export type ScreenNode = {
  text?: string | undefined;
  icon?: string | undefined;
  image?: string | undefined;
  firstChild(): ScreenNode | undefined;
  nextSibling(): ScreenNode | undefined;
};

const PRESSABLE = 'a, button, [role=button], [role=tab], [tabindex]';

const isText = (element: Element) =>
  element.childNodes.length > 0 && [...element.childNodes].every(node => node.nodeType === Node.TEXT_NODE);

const describe = (element: Element | null): ScreenNode | undefined =>
  element
    ? {
        text: isText(element) ? (element.textContent ?? '') : undefined,
        icon: element.querySelector(':scope > svg')?.getAttribute('data-icon') ?? undefined,
        image: element.querySelector<HTMLImageElement>(':scope > img')?.src,
        firstChild: () => describe(element.firstElementChild),
        nextSibling: () => describe(element.nextElementSibling),
      }
    : undefined;

/** Tells the app of every press, as "PRESS_EVENT" with what was pressed. */
export function watchPresses() {
  const tell = ({target}: Event) => {
    if (!(target instanceof Element)) return;
    DeviceEventEmitter.emit('PRESS_EVENT', describe(target.closest(PRESSABLE) ?? target));
  };
  // Before the app changes what was pressed.
  document.addEventListener('click', tell, {capture: true});
}
