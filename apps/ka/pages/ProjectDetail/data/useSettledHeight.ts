import {useEffect, useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';

const QUIET = 100;

/** The height of an area that may still be moving, and whether it has come to rest. */
export function useSettledHeight() {
  const [containerHeight, setHeight] = useState(0);
  const [settled, setSettled] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(containerHeight), QUIET);
    return () => clearTimeout(timer);
  }, [containerHeight]);
  return {
    containerHeight,
    isStable: containerHeight > 0 && settled === containerHeight,
    onLayout: ({nativeEvent}: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}
