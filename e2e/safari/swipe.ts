type Spot = {x: number; y: number};

/** Runs in the page: what a phone's browser does for a finger that is moved. This one knows only the mouse. */
export async function swipe([from, by]: [Spot, Partial<Spot>]) {
  // As between two presses: what still moves takes no touches.
  const rest = () => new Promise(rested => setTimeout(rested, 500));
  await rest();
  const target = document.elementFromPoint(from.x, from.y) ?? document.body;
  /** What the browser scrolls, `null` if the page follows the finger. The first move decides. */
  let area: Element | null | undefined;

  function findArea() {
    const isUpright = Math.abs(by.y ?? 0) > Math.abs(by.x ?? 0);
    const allowed = isUpright ? /auto|manipulation|pan-y/ : /auto|manipulation|pan-x/;
    for (let one: Element | null = target; one; one = one.parentElement) {
      const {touchAction, overflowX, overflowY} = getComputedStyle(one);
      if (!allowed.test(touchAction)) return null;
      const [size, seen, at, way, overflow] = isUpright
        ? [one.scrollHeight, one.clientHeight, one.scrollTop, by.y ?? 0, overflowY]
        : [one.scrollWidth, one.clientWidth, one.scrollLeft, by.x ?? 0, overflowX];
      const hasRoom = way < 0 ? at + seen < size - 1 : at > 0;
      if (hasRoom && /auto|scroll/.test(overflow)) return one;
    }
    return null;
  }

  function touch(step: 'start' | 'move' | 'end', share: number) {
    const [clientX, clientY] = [from.x + (by.x ?? 0) * share, from.y + (by.y ?? 0) * share];
    const options = {bubbles: true, composed: true, cancelable: !area, clientX, clientY};
    const pointer = {...options, pointerId: 1, pointerType: 'touch', isPrimary: true};
    const name = {start: 'pointerdown', move: 'pointermove', end: 'pointerup'}[step];
    if (!area) target.dispatchEvent(new PointerEvent(name, {...pointer, buttons: step === 'end' ? 0 : 1}));
    const place = {clientX, clientY, pageX: clientX, pageY: clientY, screenX: clientX, screenY: clientY};
    const finger = {...place, identifier: 1, target};
    const touches = step === 'end' ? [] : [finger];
    // It lets no script say what its touches are.
    const event = document.createEvent('TouchEvent');
    event.initEvent(`touch${step}`, true, !area);
    for (const [list, value] of Object.entries({touches, targetTouches: touches, changedTouches: [finger]}))
      Object.defineProperty(event, list, {value});
    const isFree = target.dispatchEvent(event);
    if (step !== 'move' || area !== undefined) return;
    area = isFree ? findArea() : null;
    if (area) target.dispatchEvent(new PointerEvent('pointercancel', pointer));
  }

  focus();
  touch('start', 0);
  for (const share of [0.1, 0.3, 0.6, 1]) {
    // The page has drawn a move before the next one comes.
    await new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)));
    touch('move', share);
  }
  touch('end', 1);
  // It rolls on for a moment.
  area?.scrollBy(-2 * (by.x ?? 0), -2 * (by.y ?? 0));
  await rest();
}
