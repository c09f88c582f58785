import {act, fireEvent} from '@testing-library/react';

/** A press with a finger: `fireEvent.click` is one of a mouse. */
export const tap = (element: HTMLElement) =>
  act(
    async () =>
      void fireEvent(
        element,
        Object.assign(new MouseEvent('click', {bubbles: true}), {pointerType: 'touch'}),
      ),
  );
