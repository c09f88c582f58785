import {useEffect} from 'react';
import type {StatusBarProps} from 'react-native';

// A browser only lets a page set the colour of the bar.
function setBackgroundColor(color: string) {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
}

export function StatusBar({backgroundColor}: StatusBarProps) {
  useEffect(() => {
    if (typeof backgroundColor === 'string') setBackgroundColor(backgroundColor);
  }, [backgroundColor]);
  return null;
}

StatusBar.setBackgroundColor = setBackgroundColor;
StatusBar.setBarStyle = () => {};
StatusBar.setHidden = () => {};
StatusBar.setTranslucent = () => {};
