// What Chromium below 120 and Safari below 17.4 lack. `index.html` loads it only there.
// oxlint-disable unicorn/no-array-reverse unicorn/no-array-sort -- these are what newer browsers have in their place
const bringAlong = (owner, parts) => {
  for (const [name, value] of Object.entries(parts)) {
    if (!(name in owner)) Object.defineProperty(owner, name, {value, configurable: true, writable: true});
  }
};

bringAlong(Array.prototype, {
  toReversed() {
    return [...this].reverse();
  },
  toSorted(order) {
    return [...this].sort(order);
  },
  toSpliced(...change) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
  with(index, value) {
    const copy = [...this];
    copy.splice(index, 1, value);
    return copy;
  },
});

bringAlong(URL, {
  canParse(...address) {
    try {
      return !!new URL(...address);
    } catch {
      return false;
    }
  },
});

bringAlong(AbortSignal, {
  any(signals) {
    const all = new AbortController();
    for (const one of signals) {
      if (one.aborted) all.abort(one.reason);
      else one.addEventListener('abort', () => all.abort(one.reason), {signal: all.signal});
    }
    return all.signal;
  },
});
