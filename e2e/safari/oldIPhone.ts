/** What Safari 17.4 lacks, the oldest that the app promises to serve, by the browser's names. */
export const NEWER_FEATURES = [
  'ScrollDrivenAnimations',
  'CSSAnchorPositioning',
  'ViewTransitions',
  'ViewTransitionClasses',
  'ViewTransitionTypes',
  'CrossDocumentViewTransitions',
  'TrustedTypes',
  'URLPatternAPI',
  'CookieStoreAPI',
  'CSSTextWrapPretty',
  'CSSBackgroundClipBorderArea',
  'CSSShapeFunction',
  'CSSProgressFunction',
  'CSSContrastColor',
  'DetailsAutoExpand',
  'HiddenUntilFound',
  'CSSTextBoxTrim',
  'CSSScrollbarGutter',
  'CSSScrollbarWidth',
  'CSSURLModifiers',
  'CSSTextAutospace',
  'CSSRubyAlign',
  'CSSRubyOverhang',
  'CSSTreeCountingFunctions',
  'CSSUnprefixedBackdropFilter',
  'CSSAxisRelativePositionKeywords',
  'GetCoalescedEvents',
  'GetPredictedEvents',
  'UserGesturePromisePropagation',
];

/** Runs in each page: removes what Safari 17.4 lacks and no option of the browser turns off. */
export function becomeOld() {
  const all = globalThis as unknown as Record<string, {prototype: object}>;
  const newer: [owner: object | undefined, names: string][] = [
    [all['Iterator']?.prototype, 'map filter take drop flatMap reduce toArray forEach some every find'],
    [all, 'Iterator Float16Array URLPattern cookieStore SuppressedError DisposableStack CloseWatcher'],
    [Promise, 'try'],
    [RegExp, 'escape'],
    [URL, 'parse'],
    [Error, 'isError captureStackTrace'],
    [Uint8Array, 'fromBase64 fromHex'],
    [Uint8Array.prototype, 'toBase64 toHex setFromBase64 setFromHex'],
    [Math, 'f16round sumPrecise'],
    [JSON, 'rawJSON isRawJSON'],
    [Map.prototype, 'getOrInsert getOrInsertComputed'],
    [WeakMap.prototype, 'getOrInsert getOrInsertComputed'],
    [HTMLDialogElement.prototype, 'requestClose closedBy'],
    [Document.prototype, 'startViewTransition'],
    [Element.prototype, 'moveBefore'],
    [all['ClipboardItem'], 'supports'],
  ];
  for (const [owner, names] of newer)
    for (const name of names.split(' ')) if (owner) Reflect.deleteProperty(owner, name);
}
